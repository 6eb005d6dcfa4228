import type { AlertRecord } from '../../../core/model/alerts';
import type { ULX } from '../../../core/model/types';
import { navigate } from '../../../core/navigation/navigator';
import { PrivateStackRoutes } from '../../../core/navigation/routes';

export interface AlertEditorParams {
  ULX: ULX;
  /** Without it a new one is created. */
  alert?: AlertRecord;
}

export interface AlertMenuParams {
  alert: AlertRecord;
}

export const openAlertEditor = (params: AlertEditorParams) =>
  navigate(PrivateStackRoutes.SecurityNotification, params);

export const openAlertMenu = (alert: AlertRecord) =>
  navigate(PrivateStackRoutes.SecurityNotificationMenu, { alert } satisfies AlertMenuParams);
