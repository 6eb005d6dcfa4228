/** On phones a shadow that cannot be seen costs nothing. */
export const dropIdleShadows = () => {};
