/** The outcome of each promise or plain value, in their order. Never rejects. */
export const promiseAllSettled = <T>(values: readonly (T | Promise<T>)[]) =>
  Promise.allSettled(values);
