/** The values of an `as const` table. */
export type ValueOf<T> = T[keyof T];

/** The service's identifier of an instrument, such as "eq-m36fk8". */
export type ULX = string;
