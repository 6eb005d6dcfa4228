/*
 * Wraps the HTTP calls for a user's alerts, devices and notifications. `init` must run first: it
 * creates the one client that all the other methods share. Each of those picks a path from
 * `ENDPOINTS`, puts in an id where the path has one, and returns the client's promise as it is.
 * Callers therefore find the payload under `data` and have to handle failures themselves.
 */
import type { AxiosInstance } from 'axios';
import { isRecord, isRecordList } from '../core/checks';
import type {
  AlertDevice,
  AlertRecord,
  AlertUser,
  NewAlert,
  NotificationRecord,
  Platform,
} from '../core/model/alerts';
import { getServiceUrl, Service } from './environment';
import { apiRequestSecure } from './http';
import { withId } from './withId';

export class AlertsService {
  /**
   * Undefined until `init` has run, despite its type, so an earlier call of any request method
   * throws at once instead of returning a rejected promise.
   */
  static secureRequest: AxiosInstance;

  /**
   * Paths are relative to the service URL given to the client in `init`. Those with `:id` are
   * templates and go through `withId` before use. `as const` keeps each path a literal type.
   */
  static ENDPOINTS = {
    me: '/me',
    devices: '/me/devices',
    updateDevice: '/me/devices/:id',
    alerts: '/me/alerts',
    updateAlert: '/me/alerts/:id',
    notifications: '/me/notifications',
    notification: '/me/notifications/:id',
    markAsRead: '/me/notifications/read',
  } as const;

  /**
   * Calling it again replaces the client for all later requests.
   */
  static init() {
    AlertsService.secureRequest = apiRequestSecure(getServiceUrl(Service.ALERTS));
  }

  /**
   * `expects` hands the client a check for the shape of the answer: `isRecord` for a single
   * object, `isRecordList` for a list. The type argument alone checks nothing at run time, so a
   * new method that returns data needs both.
   */
  static getMe() {
    return AlertsService.secureRequest.get<AlertUser>(AlertsService.ENDPOINTS.me, {
      expects: isRecord,
    });
  }

  /**
   * Sends only the fields given. No type or check is set for the answer, so callers should not
   * build on its data.
   */
  static updateMe(changes: Partial<AlertUser>) {
    return AlertsService.secureRequest.patch(AlertsService.ENDPOINTS.me, changes);
  }

  static getDevices() {
    return AlertsService.secureRequest.get<AlertDevice[]>(AlertsService.ENDPOINTS.devices, {
      expects: isRecordList,
    });
  }

  static createDevice(name: string, token: string, platform: Platform) {
    const device = { name, token, platform };
    return AlertsService.secureRequest.post<AlertDevice>(AlertsService.ENDPOINTS.devices, device, {
      expects: isRecord,
    });
  }

  static updateDevice(id: string, changes: Partial<AlertDevice>) {
    const path = withId(AlertsService.ENDPOINTS.updateDevice, id);
    return AlertsService.secureRequest.patch(path, changes);
  }

  /**
   * Uses the path of `updateDevice`, since only the HTTP verb differs. A change to that path
   * affects both; the same goes for `deleteAlert` and `updateAlert`.
   */
  static deleteDevice(id: string) {
    const path = withId(AlertsService.ENDPOINTS.updateDevice, id);
    return AlertsService.secureRequest.delete(path);
  }

  static getAlerts() {
    return AlertsService.secureRequest.get<AlertRecord[]>(AlertsService.ENDPOINTS.alerts, {
      expects: isRecordList,
    });
  }

  static createAlert(alert: NewAlert) {
    return AlertsService.secureRequest.post<AlertRecord>(AlertsService.ENDPOINTS.alerts, alert, {
      expects: isRecord,
    });
  }

  /**
   * Unlike `updateDevice`, this declares and checks the record that comes back, so callers can
   * take the changed alert from the answer.
   */
  static updateAlert(id: string, changes: Partial<AlertRecord>) {
    const path = withId(AlertsService.ENDPOINTS.updateAlert, id);
    return AlertsService.secureRequest.patch<AlertRecord>(path, changes, { expects: isRecord });
  }

  static deleteAlert(id: string) {
    const path = withId(AlertsService.ENDPOINTS.updateAlert, id);
    return AlertsService.secureRequest.delete(path);
  }

  static getNotifications() {
    return AlertsService.secureRequest.get<NotificationRecord[]>(
      AlertsService.ENDPOINTS.notifications,
      { expects: isRecordList },
    );
  }

  static getNotification(id: string) {
    const path = withId(AlertsService.ENDPOINTS.notification, id);
    return AlertsService.secureRequest.get<NotificationRecord>(path, { expects: isRecord });
  }

  /**
   * Shares its path with `getNotification`.
   */
  static deleteNotification(id: string) {
    const path = withId(AlertsService.ENDPOINTS.notification, id);
    return AlertsService.secureRequest.delete(path);
  }

  /**
   * Marks many with one request: the ids travel in the body under `notifications`, not in the
   * path. An empty list is sent too, so a caller with nothing to mark should not call this.
   */
  static markAsRead(ids: string[]) {
    return AlertsService.secureRequest.post(AlertsService.ENDPOINTS.markAsRead, {
      notifications: ids,
    });
  }
}
