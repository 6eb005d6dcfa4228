import type { AxiosResponse } from 'axios';
import { isRecord } from '../core/checks';
import i18n from '../core/texts';

/** For an answer whose fields are read: `null` or a proxy's page is a failed call. */
export const expectRecord = <T>(answer: AxiosResponse<T>) => {
  if (isRecord(answer.data)) return answer;
  throw new Error(i18n.t('errors:something_went_wrong'));
};
