/** Fills in a path's ":id". The id may come from outside, and stays one part of the path. */
export const withId = (path: string, id: string) => path.replace(':id', encodeURIComponent(id));
