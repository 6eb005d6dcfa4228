import type { AlertDevice, AlertRecord, AlertUser, NotificationRecord } from '../../core/alerts';
import { type ActionOf, createAction } from '../../core/createAction';

export interface AlertsState {
  /** The user's master switch of alert delivery. */
  enabled: boolean;
  /** A device or an alert is being registered, created or switched. */
  loading: boolean;
  loadingAlertUser: boolean;
  refreshingAlertUser: boolean;
  devices: AlertDevice[];
  loadingDevices: boolean;
  refreshingDevices: boolean;
  /** The remembered id of this phone is being looked up among the devices. */
  loadingCurrentDevice: boolean;
  alerts: AlertRecord[];
  loadingAlerts: boolean;
  refreshingAlerts: boolean;
  hydratingAlerts: boolean;
  notifications: NotificationRecord[];
  loadingNotifications: boolean;
  refreshingNotifications: boolean;
}

export const AlertsActionType = {
  ALERTS_INIT: 'ALERTS_INIT',
  ALERTS_INIT_SUCCESS: 'ALERTS_INIT_SUCCESS',
  LOAD_CURRENT_DEVICE_REQUEST: 'LOAD_CURRENT_DEVICE_REQUEST',
  LOAD_CURRENT_DEVICE_SUCCESS: 'LOAD_CURRENT_DEVICE_SUCCESS',
  LOAD_CURRENT_DEVICE_FINISH: 'LOAD_CURRENT_DEVICE_FINISH',
  GET_ALERT_USER_REQUEST: 'GET_ALERT_USER_REQUEST',
  GET_ALERT_USER_REFRESH_REQUEST: 'GET_ALERT_USER_REFRESH_REQUEST',
  GET_ALERT_USER_SUCCESS: 'GET_ALERT_USER_SUCCESS',
  TOGGLE_ALERT_USER_REQUEST: 'TOGGLE_ALERT_USER_REQUEST',
  TOGGLE_ALERT_USER_SUCCESS: 'TOGGLE_ALERT_USER_SUCCESS',
  GET_DEVICES_REQUEST: 'GET_DEVICES_REQUEST',
  GET_DEVICES_REFRESH_REQUEST: 'GET_DEVICES_REFRESH_REQUEST',
  GET_DEVICES_SUCCESS: 'GET_DEVICES_SUCCESS',
  REGISTER_CURRENT_DEVICE_REQUEST: 'REGISTER_CURRENT_DEVICE_REQUEST',
  REGISTER_CURRENT_DEVICE_SUCCESS: 'REGISTER_CURRENT_DEVICE_SUCCESS',
  TOGGLE_DEVICE_REQUEST: 'TOGGLE_DEVICE_REQUEST',
  TOGGLE_DEVICE_SUCCESS: 'TOGGLE_DEVICE_SUCCESS',
  CREATE_DEVICE_FAILURE: 'CREATE_DEVICE_FAILURE',
  DELETE_DEVICE_REQUEST: 'DELETE_DEVICE_REQUEST',
  DELETE_DEVICE_SUCCESS: 'DELETE_DEVICE_SUCCESS',
  DELETE_DEVICE_on_sign_out_REQUEST: 'DELETE_DEVICE_on_sign_out_REQUEST',
  DELETE_DEVICE_on_sign_out_SUCCESS: 'DELETE_DEVICE_on_sign_out_SUCCESS',
  DELETE_DEVICE_on_sign_out_FAILURE: 'DELETE_DEVICE_on_sign_out_FAILURE',
  GET_ALERTS_REQUEST: 'GET_ALERTS_REQUEST',
  GET_ALERTS_REFRESH_REQUEST: 'GET_ALERTS_REFRESH_REQUEST',
  GET_ALERTS_SUCCESS: 'GET_ALERTS_SUCCESS',
  GET_NOTIFICATIONS_REQUEST: 'GET_NOTIFICATIONS_REQUEST',
  GET_NOTIFICATIONS_on_start_up_REQUEST: 'GET_NOTIFICATIONS_on_start_up_REQUEST',
  GET_NOTIFICATIONS_REFRESH_REQUEST: 'GET_NOTIFICATIONS_REFRESH_REQUEST',
  GET_NOTIFICATIONS_SUCCESS: 'GET_NOTIFICATIONS_SUCCESS',
  MARK_NOTIFICATIONS_AS_READ_REQUEST: 'MARK_NOTIFICATIONS_AS_READ_REQUEST',
  MARK_NOTIFICATIONS_AS_READ_SUCCESS: 'MARK_NOTIFICATIONS_AS_READ_SUCCESS',
} as const;

export const alertsActionCreators = {
  alertsInit: () => createAction(AlertsActionType.ALERTS_INIT),
  alertsInitSuccess: () => createAction(AlertsActionType.ALERTS_INIT_SUCCESS),
  loadCurrentDeviceRequest: () => createAction(AlertsActionType.LOAD_CURRENT_DEVICE_REQUEST),
  loadCurrentDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.LOAD_CURRENT_DEVICE_SUCCESS, device),
  loadCurrentDeviceFinish: () => createAction(AlertsActionType.LOAD_CURRENT_DEVICE_FINISH),
  getAlertUserRequest: () => createAction(AlertsActionType.GET_ALERT_USER_REQUEST),
  getAlertUserRefreshRequest: () => createAction(AlertsActionType.GET_ALERT_USER_REFRESH_REQUEST),
  getAlertUserSuccess: (user: AlertUser) =>
    createAction(AlertsActionType.GET_ALERT_USER_SUCCESS, user),
  /** Takes what the switch shows before the press. */
  toggleAlertUserRequest: (current: boolean) =>
    createAction(AlertsActionType.TOGGLE_ALERT_USER_REQUEST, current),
  toggleAlertUserSuccess: (newValue: boolean) =>
    createAction(AlertsActionType.TOGGLE_ALERT_USER_SUCCESS, newValue),
  getDevicesRequest: () => createAction(AlertsActionType.GET_DEVICES_REQUEST),
  getDevicesRefreshRequest: () => createAction(AlertsActionType.GET_DEVICES_REFRESH_REQUEST),
  getDevicesSuccess: (devices: AlertDevice[]) =>
    createAction(AlertsActionType.GET_DEVICES_SUCCESS, devices),
  registerCurrentDeviceRequest: () =>
    createAction(AlertsActionType.REGISTER_CURRENT_DEVICE_REQUEST),
  registerCurrentDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.REGISTER_CURRENT_DEVICE_SUCCESS, device),
  toggleDeviceRequest: (device: AlertDevice) =>
    createAction(AlertsActionType.TOGGLE_DEVICE_REQUEST, device),
  toggleDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.TOGGLE_DEVICE_SUCCESS, device),
  createDeviceFailure: () => createAction(AlertsActionType.CREATE_DEVICE_FAILURE),
  deleteDeviceRequest: (device: AlertDevice) =>
    createAction(AlertsActionType.DELETE_DEVICE_REQUEST, device),
  deleteDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.DELETE_DEVICE_SUCCESS, device),
  deleteDeviceOnSignOutRequest: (device: AlertDevice) =>
    createAction(AlertsActionType.DELETE_DEVICE_on_sign_out_REQUEST, device),
  deleteDeviceOnSignOutSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.DELETE_DEVICE_on_sign_out_SUCCESS, device),
  deleteDeviceOnSignOutFailure: () =>
    createAction(AlertsActionType.DELETE_DEVICE_on_sign_out_FAILURE),
  getAlertsRequest: () => createAction(AlertsActionType.GET_ALERTS_REQUEST),
  getAlertsRefreshRequest: () => createAction(AlertsActionType.GET_ALERTS_REFRESH_REQUEST),
  getAlertsSuccess: (alerts: AlertRecord[]) =>
    createAction(AlertsActionType.GET_ALERTS_SUCCESS, alerts),
  getNotificationsRequest: () => createAction(AlertsActionType.GET_NOTIFICATIONS_REQUEST),
  getNotificationsOnStartUpRequest: () =>
    createAction(AlertsActionType.GET_NOTIFICATIONS_on_start_up_REQUEST),
  getNotificationsRefreshRequest: () =>
    createAction(AlertsActionType.GET_NOTIFICATIONS_REFRESH_REQUEST),
  getNotificationsSuccess: (notifications: NotificationRecord[]) =>
    createAction(AlertsActionType.GET_NOTIFICATIONS_SUCCESS, notifications),
  markNotificationsAsReadRequest: (ids: string[]) =>
    createAction(AlertsActionType.MARK_NOTIFICATIONS_AS_READ_REQUEST, ids),
  markNotificationsAsReadSuccess: (ids: string[]) =>
    createAction(AlertsActionType.MARK_NOTIFICATIONS_AS_READ_SUCCESS, ids),
};
export type AlertsAction = ActionOf<typeof alertsActionCreators>;

export const initialState: AlertsState = {
  enabled: false,
  loading: false,
  loadingAlertUser: false,
  refreshingAlertUser: false,
  devices: [],
  loadingDevices: false,
  refreshingDevices: false,
  loadingCurrentDevice: false,
  alerts: [],
  loadingAlerts: false,
  refreshingAlerts: false,
  hydratingAlerts: false,
  notifications: [],
  loadingNotifications: false,
  refreshingNotifications: false,
};

const markCurrent = (devices: AlertDevice[], id?: string) =>
  devices.map(device => ({ ...device, current: id !== undefined && device.id === id }));

const without = (devices: AlertDevice[], { id }: AlertDevice) =>
  devices.filter(device => device.id !== id);

export const alertsReducer = (state = initialState, action: AlertsAction): AlertsState => {
  switch (action.type) {
    case AlertsActionType.LOAD_CURRENT_DEVICE_REQUEST:
      return { ...state, loadingCurrentDevice: true };
    case AlertsActionType.LOAD_CURRENT_DEVICE_SUCCESS:
      return {
        ...state,
        devices: markCurrent(state.devices, action.payload.id),
        loadingCurrentDevice: false,
      };
    case AlertsActionType.LOAD_CURRENT_DEVICE_FINISH:
      return { ...state, loadingCurrentDevice: false };
    case AlertsActionType.GET_ALERT_USER_REQUEST:
      return { ...state, loadingAlertUser: true };
    case AlertsActionType.GET_ALERT_USER_REFRESH_REQUEST:
      return { ...state, refreshingAlertUser: true };
    case AlertsActionType.GET_ALERT_USER_SUCCESS:
      return {
        ...state,
        enabled: action.payload.enabled,
        loadingAlertUser: false,
        refreshingAlertUser: false,
      };
    case AlertsActionType.TOGGLE_ALERT_USER_REQUEST:
      return { ...state, enabled: !action.payload };
    case AlertsActionType.GET_DEVICES_REQUEST:
      return { ...state, loadingDevices: true };
    case AlertsActionType.GET_DEVICES_REFRESH_REQUEST:
      return { ...state, refreshingDevices: true };
    case AlertsActionType.GET_DEVICES_SUCCESS:
      return {
        ...state,
        // The answer knows no current device: the mark is carried over.
        devices: markCurrent(action.payload, state.devices.find(device => device.current)?.id),
        loadingDevices: false,
        refreshingDevices: false,
      };
    case AlertsActionType.REGISTER_CURRENT_DEVICE_REQUEST:
      return { ...state, loading: true };
    case AlertsActionType.REGISTER_CURRENT_DEVICE_SUCCESS:
      return { ...state, devices: [...state.devices, action.payload], loading: false };
    case AlertsActionType.TOGGLE_DEVICE_REQUEST:
      return {
        ...state,
        devices: state.devices.map(device =>
          device.id === action.payload.id ? { ...device, enabled: !device.enabled } : device,
        ),
        loading: true,
      };
    case AlertsActionType.TOGGLE_DEVICE_SUCCESS:
    case AlertsActionType.CREATE_DEVICE_FAILURE:
      return { ...state, loading: false };
    case AlertsActionType.DELETE_DEVICE_REQUEST:
    case AlertsActionType.DELETE_DEVICE_on_sign_out_REQUEST:
      return { ...state, devices: without(state.devices, action.payload) };
    case AlertsActionType.GET_ALERTS_REQUEST:
      return { ...state, loadingAlerts: true };
    case AlertsActionType.GET_ALERTS_REFRESH_REQUEST:
      return { ...state, refreshingAlerts: true };
    case AlertsActionType.GET_ALERTS_SUCCESS:
      return {
        ...state,
        alerts: action.payload,
        loadingAlerts: false,
        refreshingAlerts: false,
      };
    case AlertsActionType.GET_NOTIFICATIONS_REQUEST:
    case AlertsActionType.GET_NOTIFICATIONS_on_start_up_REQUEST:
      return { ...state, loadingNotifications: true };
    case AlertsActionType.GET_NOTIFICATIONS_REFRESH_REQUEST:
      return { ...state, refreshingNotifications: true };
    case AlertsActionType.GET_NOTIFICATIONS_SUCCESS:
      return {
        ...state,
        notifications: action.payload,
        loadingNotifications: false,
        refreshingNotifications: false,
      };
    case AlertsActionType.MARK_NOTIFICATIONS_AS_READ_REQUEST: {
      const readAt = new Date().toISOString();
      return {
        ...state,
        notifications: state.notifications.map(notification =>
          action.payload.includes(notification.id) ? { ...notification, readAt } : notification,
        ),
      };
    }
    default:
      return state;
  }
};
