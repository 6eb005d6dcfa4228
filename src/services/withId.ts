/** Fills in a path's ":id". A function, since "$" has a meaning in a plain replacement text. */
export const withId = (path: string, id: string) => path.replace(':id', () => id);
