/** On phones a drag that was taken over presses nothing. */
export const swallowClick = () => {};
