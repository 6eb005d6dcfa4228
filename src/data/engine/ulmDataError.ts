// No screen uses this yet.
export enum UlmDataErrorCode {
  UNEXPECTED_ERROR = 0,
}

/** A failure of the data engine, made from a code or around another error. */
export class UlmDataError extends Error {
  readonly code: UlmDataErrorCode;

  constructor(cause: UlmDataErrorCode | Error, message?: string) {
    const isError = cause instanceof Error;
    super(message || (isError ? cause.message : `UlmDataError: ${cause}`));
    this.code = isError ? UlmDataErrorCode.UNEXPECTED_ERROR : cause;
    this.name = isError ? cause.name : 'UlmDataError';
    if (isError && cause.stack) this.stack = cause.stack;
  }
}
