import { isAxiosError } from 'axios';
import { isAndroid } from '../core/platform/device';
import i18n from '../core/texts';

/** The statuses that the app compares. */
export const CODE_STATUS = { UNAUTHORIZED: '401' } as const;

/** What a crash report says of a failed call, with every field of the answer's body. */
export type ErrorReportInfo = Record<string, unknown>;

/** The status that the service answered, or nothing when no answer came. */
export const parseErrorStatusCode = (failure: unknown): number | undefined =>
  isAxiosError(failure) ? failure.response?.status : undefined;

export const isNotFound = (failure: unknown) => parseErrorStatusCode(failure) === 404;

/** Without an answer, or with that of a broken server, nobody knows whether the change was made. */
export const isInDoubt = (failure: unknown) => {
  const status = parseErrorStatusCode(failure);
  return status === undefined || status >= 500;
};

const getOwnMessage = (failure: unknown): unknown =>
  (failure as { message?: unknown } | null | undefined)?.message;

/** The text to show the user. */
export const parseErrorMessage = (failure: unknown): string => {
  const status = String(parseErrorStatusCode(failure));
  // What a broken server says of itself is not for users.
  if (status.startsWith('5')) return i18n.t('errors:something_went_wrong');
  if (status === CODE_STATUS.UNAUTHORIZED) return i18n.t('errors:authorization_error');

  const ownMessage = getOwnMessage(failure);
  const message =
    isAxiosError(failure) && failure.response ? getOwnMessage(failure.response.data) : ownMessage;
  if (typeof message === 'string') return message;
  if (Array.isArray(message)) {
    const [refusal]: unknown[] = message;
    const constraints = (refusal as { constraints?: object } | null | undefined)?.constraints;
    const text: unknown = constraints ? Object.values(constraints)[0] : refusal;
    return typeof text === 'string' ? text : i18n.t('errors:something_went_wrong');
  }
  return typeof ownMessage === 'string' && ownMessage
    ? ownMessage
    : i18n.t('errors:unexpected_error');
};

export const parseErrorInfo = (failure: unknown): ErrorReportInfo => {
  if (!isAxiosError(failure) || !failure.response) return {};
  const { baseURL, url } = failure.config ?? {};
  const body: unknown = failure.response.data;
  const fields = body && typeof body === 'object' ? { ...body } : {};
  if (!isAndroid) return { baseURL, url, ...fields };
  // The Android reporter takes the status as a text only.
  return 'statusCode' in fields
    ? { baseURL, url, ...fields, statusCode: String(fields.statusCode) }
    : {};
};
