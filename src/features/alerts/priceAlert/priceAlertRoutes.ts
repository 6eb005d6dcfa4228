import type { AlertRecord } from '../../../core/alerts';
import { navigate } from '../../../core/navigation/navigator';
import { PrivateStackRoutes } from '../../../core/navigation/routes';
import type { ULX } from '../../../core/types';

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
