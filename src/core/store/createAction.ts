/** What travels through the store. `payload` is absent when the creator takes nothing. */
export interface StoreAction<T extends string = string, P = unknown> {
  type: T;
  payload?: P;
}

export function createAction<T extends string>(type: T): { type: T; payload?: undefined };
export function createAction<T extends string, P>(type: T, payload: P): { type: T; payload: P };
export function createAction(type: string, payload?: unknown) {
  return payload === undefined ? { type } : { type, payload };
}

/** The union of the actions that a table of creators builds. */
export type ActionOf<Creators extends Record<string, (...args: never[]) => StoreAction>> =
  ReturnType<Creators[keyof Creators]>;
