/** On phones a list keeps its measures behind another screen. */
export const keepPlaceProps = {};
