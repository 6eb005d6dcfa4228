/** The key of the distribution around an estimate. */
export const createBoxPlotKey = (key: string) => `${key}-box-plot`;
