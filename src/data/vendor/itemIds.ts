/** From data keys to the data vendor's numbers. */
export type ItemIds = Readonly<Partial<Record<string, number>>>;
