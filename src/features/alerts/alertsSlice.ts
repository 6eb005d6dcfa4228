/*
 * Holds the state of the alerts feature: the master switch, the devices, the alerts and the
 * notifications, with flags for the work under way. Actions are built by `alertsActionCreators`,
 * whose return types make up `AlertsAction`, and `alertsReducer` turns them into new state.
 * Switches, deletions and read marks show at the request, before the service has answered. Their
 * later actions apply the result again in a way that can be repeated, because a load may have put
 * older records back in between. The small list helpers above the reducer match records by id and
 * build new lists instead of changing the stored ones.
 */
import type {
  AlertDevice,
  AlertRecord,
  AlertUpdate,
  AlertUser,
  NewAlert,
  NewDevice,
  NotificationRecord,
} from '../../core/model/alerts';
import { type ActionOf, createAction } from '../../core/store/createAction';

export interface AlertsState {
  /** The user's master switch of alert delivery. */
  enabled: boolean;
  /** A device or an alert is being registered, created, changed or switched. */
  loading: boolean;
  /** On its way. Outlasts `loading` when the registration that began with it ends first. */
  creatingAlert?: NewAlert;
  /** The user's e-mail address is being registered. */
  creatingDevice: boolean;
  /**
   * Set by a plain request, while a refresh request sets the flag below. A success clears both,
   * whichever load it ends. The pairs for devices, alerts and notifications work alike.
   */
  loadingAlertUser: boolean;
  refreshingAlertUser: boolean;
  /**
   * The reducer keeps the `current` mark of this phone across loads.
   */
  devices: AlertDevice[];
  loadingDevices: boolean;
  refreshingDevices: boolean;
  /** The remembered id of this phone is being looked up among the devices. */
  loadingCurrentDevice: boolean;
  /**
   * A plain load stores these as they came; names are added by the hydration that follows.
   */
  alerts: AlertRecord[];
  loadingAlerts: boolean;
  refreshingAlerts: boolean;
  /**
   * Cleared by the hydration's success alone. There is no failure action for it, so it stays set
   * while the names are still being tried for.
   */
  hydratingAlerts: boolean;
  /**
   * A `readAt` of `null` means unread.
   */
  notifications: NotificationRecord[];
  loadingNotifications: boolean;
  refreshingNotifications: boolean;
}

/**
 * `as const` keeps each value a literal type, which lets `ofType` and the reducer's `switch` tell
 * the payload from the type. Loads, and deletions other than the one on sign-out, have no failure
 * action here; a failed registration of this phone ends with `CREATE_DEVICE_FAILURE`.
 */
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
  TOGGLE_ALERT_USER_FAILURE: 'TOGGLE_ALERT_USER_FAILURE',
  GET_DEVICES_REQUEST: 'GET_DEVICES_REQUEST',
  GET_DEVICES_REFRESH_REQUEST: 'GET_DEVICES_REFRESH_REQUEST',
  GET_DEVICES_SUCCESS: 'GET_DEVICES_SUCCESS',
  REGISTER_CURRENT_DEVICE_REQUEST: 'REGISTER_CURRENT_DEVICE_REQUEST',
  REGISTER_CURRENT_DEVICE_SUCCESS: 'REGISTER_CURRENT_DEVICE_SUCCESS',
  TOGGLE_DEVICE_REQUEST: 'TOGGLE_DEVICE_REQUEST',
  TOGGLE_DEVICE_SUCCESS: 'TOGGLE_DEVICE_SUCCESS',
  TOGGLE_DEVICE_FAILURE: 'TOGGLE_DEVICE_FAILURE',
  CREATE_DEVICE_REQUEST: 'CREATE_DEVICE_REQUEST',
  CREATE_DEVICE_SUCCESS: 'CREATE_DEVICE_SUCCESS',
  CREATE_DEVICE_FAILURE: 'CREATE_DEVICE_FAILURE',
  DELETE_DEVICE_REQUEST: 'DELETE_DEVICE_REQUEST',
  DELETE_DEVICE_SUCCESS: 'DELETE_DEVICE_SUCCESS',
  DELETE_DEVICE_on_sign_out_REQUEST: 'DELETE_DEVICE_on_sign_out_REQUEST',
  DELETE_DEVICE_on_sign_out_SUCCESS: 'DELETE_DEVICE_on_sign_out_SUCCESS',
  DELETE_DEVICE_on_sign_out_FAILURE: 'DELETE_DEVICE_on_sign_out_FAILURE',
  GET_ALERTS_REQUEST: 'GET_ALERTS_REQUEST',
  GET_ALERTS_REFRESH_REQUEST: 'GET_ALERTS_REFRESH_REQUEST',
  GET_ALERTS_SUCCESS: 'GET_ALERTS_SUCCESS',
  HYDRATE_ALERTS_REQUEST: 'HYDRATE_ALERTS_REQUEST',
  HYDRATE_ALERTS_SUCCESS: 'HYDRATE_ALERTS_SUCCESS',
  CREATE_ALERT_REQUEST: 'CREATE_ALERT_REQUEST',
  CREATE_ALERT_SUCCESS: 'CREATE_ALERT_SUCCESS',
  CREATE_ALERT_FAILURE: 'CREATE_ALERT_FAILURE',
  TOGGLE_ALERT_REQUEST: 'TOGGLE_ALERT_REQUEST',
  TOGGLE_ALERT_SUCCESS: 'TOGGLE_ALERT_SUCCESS',
  TOGGLE_ALERT_FAILURE: 'TOGGLE_ALERT_FAILURE',
  UPDATE_ALERT_REQUEST: 'UPDATE_ALERT_REQUEST',
  UPDATE_ALERT_SUCCESS: 'UPDATE_ALERT_SUCCESS',
  UPDATE_ALERT_FAILURE: 'UPDATE_ALERT_FAILURE',
  DELETE_ALERT_REQUEST: 'DELETE_ALERT_REQUEST',
  DELETE_ALERT_SUCCESS: 'DELETE_ALERT_SUCCESS',
  GET_NOTIFICATIONS_REQUEST: 'GET_NOTIFICATIONS_REQUEST',
  GET_NOTIFICATIONS_on_start_up_REQUEST: 'GET_NOTIFICATIONS_on_start_up_REQUEST',
  GET_NOTIFICATIONS_REFRESH_REQUEST: 'GET_NOTIFICATIONS_REFRESH_REQUEST',
  GET_NOTIFICATIONS_SUCCESS: 'GET_NOTIFICATIONS_SUCCESS',
  DELETE_NOTIFICATION_REQUEST: 'DELETE_NOTIFICATION_REQUEST',
  DELETE_NOTIFICATION_SUCCESS: 'DELETE_NOTIFICATION_SUCCESS',
  MARK_NOTIFICATIONS_AS_READ_REQUEST: 'MARK_NOTIFICATIONS_AS_READ_REQUEST',
  MARK_NOTIFICATIONS_AS_READ_SUCCESS: 'MARK_NOTIFICATIONS_AS_READ_SUCCESS',
} as const;

/**
 * `AlertsAction` is derived from this object, so a creator added here joins the union without
 * further typing. A payload may stand for the state before or after a press, depending on the
 * creator.
 */
export const alertsActionCreators = {
  alertsInit: () => createAction(AlertsActionType.ALERTS_INIT),
  alertsInitSuccess: () => createAction(AlertsActionType.ALERTS_INIT_SUCCESS),
  loadCurrentDeviceRequest: () => createAction(AlertsActionType.LOAD_CURRENT_DEVICE_REQUEST),
  // The reducer uses just the id and marks the stored device that has it.
  loadCurrentDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.LOAD_CURRENT_DEVICE_SUCCESS, device),
  // Ends the lookup when no listed device has the remembered id. The marks stay as they are.
  loadCurrentDeviceFinish: () => createAction(AlertsActionType.LOAD_CURRENT_DEVICE_FINISH),
  getAlertUserRequest: () => createAction(AlertsActionType.GET_ALERT_USER_REQUEST),
  getAlertUserRefreshRequest: () => createAction(AlertsActionType.GET_ALERT_USER_REFRESH_REQUEST),
  getAlertUserSuccess: (user: AlertUser) =>
    createAction(AlertsActionType.GET_ALERT_USER_SUCCESS, user),
  /** Takes what the switch shows before the press. */
  toggleAlertUserRequest: (current: boolean) =>
    createAction(AlertsActionType.TOGGLE_ALERT_USER_REQUEST, current),
  // Takes the value after the press, unlike the request: a press on a switch that shows `true`
  // sends `true` with the request and `false` with the success.
  toggleAlertUserSuccess: (newValue: boolean) =>
    createAction(AlertsActionType.TOGGLE_ALERT_USER_SUCCESS, newValue),
  /** Takes the value that the service still has. */
  toggleAlertUserFailure: (kept: boolean) =>
    createAction(AlertsActionType.TOGGLE_ALERT_USER_FAILURE, kept),
  // Besides loading the list, this leads to a lookup of this phone once the devices have arrived.
  // The refresh request does the same.
  getDevicesRequest: () => createAction(AlertsActionType.GET_DEVICES_REQUEST),
  getDevicesRefreshRequest: () => createAction(AlertsActionType.GET_DEVICES_REFRESH_REQUEST),
  getDevicesSuccess: (devices: AlertDevice[]) =>
    createAction(AlertsActionType.GET_DEVICES_SUCCESS, devices),
  // Carries nothing, because the epic takes the name, the token and the platform from the phone
  // itself.
  registerCurrentDeviceRequest: () =>
    createAction(AlertsActionType.REGISTER_CURRENT_DEVICE_REQUEST),
  registerCurrentDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.REGISTER_CURRENT_DEVICE_SUCCESS, device),
  // Takes the device as the store has it before the press. The reducer flips the stored flag while
  // the epic negates the one in the payload, so an older copy would make the two disagree.
  toggleDeviceRequest: (device: AlertDevice) =>
    createAction(AlertsActionType.TOGGLE_DEVICE_REQUEST, device),
  // Takes the device with its new flag, so it can be applied more than once with the same result.
  toggleDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.TOGGLE_DEVICE_SUCCESS, device),
  /** Takes the device as it was before the press. */
  toggleDeviceFailure: (device: AlertDevice) =>
    createAction(AlertsActionType.TOGGLE_DEVICE_FAILURE, device),
  // For an e-mail device the epic does not use the given token but asks for the profile's address.
  createDeviceRequest: (device: NewDevice) =>
    createAction(AlertsActionType.CREATE_DEVICE_REQUEST, device),
  createDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.CREATE_DEVICE_SUCCESS, device),
  // Also ends a failed registration of this phone, which has no failure action of its own.
  createDeviceFailure: () => createAction(AlertsActionType.CREATE_DEVICE_FAILURE),
  deleteDeviceRequest: (device: AlertDevice) =>
    createAction(AlertsActionType.DELETE_DEVICE_REQUEST, device),
  deleteDeviceSuccess: (device: AlertDevice) =>
    createAction(AlertsActionType.DELETE_DEVICE_SUCCESS, device),
  // Removes the device from the list at once, like an ordinary deletion. The success and failure
  // that belong to it have no case in the reducer and leave this state unchanged.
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
  // Carries no alerts: the epic reads them from the store when its work starts, so they must have
  // been stored before this is sent.
  hydrateAlertsRequest: () => createAction(AlertsActionType.HYDRATE_ALERTS_REQUEST),
  // Takes the complete list, which replaces the stored one. It has to be combined with the present
  // alerts beforehand, or changes made in the meantime would be lost.
  hydrateAlertsSuccess: (alerts: AlertRecord[]) =>
    createAction(AlertsActionType.HYDRATE_ALERTS_SUCCESS, alerts),
  createAlertRequest: (alert: NewAlert) =>
    createAction(AlertsActionType.CREATE_ALERT_REQUEST, alert),
  // The alert may be one that existed already and was switched on instead of being created again.
  createAlertSuccess: (alert: AlertRecord) =>
    createAction(AlertsActionType.CREATE_ALERT_SUCCESS, alert),
  createAlertFailure: () => createAction(AlertsActionType.CREATE_ALERT_FAILURE),
  /** Takes the alert as the store has it before the press, never an older copy. */
  toggleAlertRequest: (alert: AlertRecord) =>
    createAction(AlertsActionType.TOGGLE_ALERT_REQUEST, alert),
  // Just the id and `enabled` reach the store; other fields of the payload are not copied.
  toggleAlertSuccess: (alert: AlertRecord) =>
    createAction(AlertsActionType.TOGGLE_ALERT_SUCCESS, alert),
  /** Takes the alert as the service still has it. */
  toggleAlertFailure: (alert: AlertRecord) =>
    createAction(AlertsActionType.TOGGLE_ALERT_FAILURE, alert),
  // Takes the id and the fields the user has changed. The epic fills in the rest from the service.
  updateAlertRequest: (update: AlertUpdate) =>
    createAction(AlertsActionType.UPDATE_ALERT_REQUEST, update),
  updateAlertSuccess: (alert: AlertRecord) =>
    createAction(AlertsActionType.UPDATE_ALERT_SUCCESS, alert),
  updateAlertFailure: () => createAction(AlertsActionType.UPDATE_ALERT_FAILURE),
  deleteAlertRequest: (alert: AlertRecord) =>
    createAction(AlertsActionType.DELETE_ALERT_REQUEST, alert),
  deleteAlertSuccess: (alert: AlertRecord) =>
    createAction(AlertsActionType.DELETE_ALERT_SUCCESS, alert),
  getNotificationsRequest: () => createAction(AlertsActionType.GET_NOTIFICATIONS_REQUEST),
  // Has the same effect on the state as the plain request, but its own type lets epics tell the
  // load at start-up apart.
  getNotificationsOnStartUpRequest: () =>
    createAction(AlertsActionType.GET_NOTIFICATIONS_on_start_up_REQUEST),
  getNotificationsRefreshRequest: () =>
    createAction(AlertsActionType.GET_NOTIFICATIONS_REFRESH_REQUEST),
  getNotificationsSuccess: (notifications: NotificationRecord[]) =>
    createAction(AlertsActionType.GET_NOTIFICATIONS_SUCCESS, notifications),
  deleteNotificationRequest: (notification: NotificationRecord) =>
    createAction(AlertsActionType.DELETE_NOTIFICATION_REQUEST, notification),
  deleteNotificationSuccess: (notification: NotificationRecord) =>
    createAction(AlertsActionType.DELETE_NOTIFICATION_SUCCESS, notification),
  markNotificationsAsReadRequest: (ids: string[]) =>
    createAction(AlertsActionType.MARK_NOTIFICATIONS_AS_READ_REQUEST, ids),
  // Takes the same kind of id list as the request. Notifications already marked keep the time they
  // got then.
  markNotificationsAsReadSuccess: (ids: string[]) =>
    createAction(AlertsActionType.MARK_NOTIFICATIONS_AS_READ_SUCCESS, ids),
};
/**
 * Built from the creators' return types, so a type in `AlertsActionType` without a creator is not
 * part of this union.
 */
export type AlertsAction = ActionOf<typeof alertsActionCreators>;

/**
 * `creatingAlert` is left out and so undefined. An empty list with its flags down can mean that
 * nothing has been asked for yet, not just that the user has no records.
 */
export const initialState: AlertsState = {
  enabled: false,
  loading: false,
  creatingDevice: false,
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

/**
 * Sets the mark anew on each device: for devices a and b with the id of b, a gets `false` and b
 * gets `true`. Without an id no device is marked, so a former mark is cleared as well.
 */
const markCurrent = (devices: AlertDevice[], id?: string) =>
  devices.map(device => ({ ...device, current: id !== undefined && device.id === id }));

/**
 * What the list helpers need to match a record, so that devices, alerts and notifications can
 * share them.
 */
interface WithId {
  id: string;
}

/**
 * An id that is not in the list leaves its contents as they were, so the removal may be repeated
 * at the success.
 */
const without = <T extends WithId>(records: T[], { id }: WithId) =>
  records.filter(record => record.id !== id);

/**
 * Changes the record with the given id and passes the others on as the same objects. It adds
 * nothing: if the record has been deleted meanwhile, a late answer does not bring it back.
 */
const withChanged = <T extends WithId>(records: T[], { id }: WithId, change: (record: T) => T) =>
  records.map(record => (record.id === id ? change(record) : record));

/** The service answers a known token with the device that it has, which must not be listed twice. */
const withAdded = <T extends WithId>(records: T[], added: T) =>
  records.some(({ id }) => id === added.id)
    ? withChanged(records, added, () => added)
    : [...records, added];

/**
 * Flips what is stored, so applying it twice undoes it. It fits a request, which arrives once per
 * press; answers go through `withSwitchOf` instead.
 */
const switched = <T extends { enabled: boolean }>(record: T): T => ({
  ...record,
  enabled: !record.enabled,
});

/**
 * Copies the flag and nothing else. The source may be older than the stored record, whose name,
 * mark or other fields must survive. Repeating it changes nothing more.
 */
const withSwitchOf = <T extends WithId & { enabled: boolean }>(records: T[], source: T) =>
  withChanged(records, source, record => ({ ...record, enabled: source.enabled }));

/**
 * Gives the listed notifications one common time and overwrites any `readAt` they had. A caller
 * that wants to keep earlier times has to filter the ids first.
 */
const withReadMark = (notifications: NotificationRecord[], ids: string[]) => {
  const readAt = new Date().toISOString();
  return notifications.map(notification =>
    ids.includes(notification.id) ? { ...notification, readAt } : notification,
  );
};

/**
 * Requests raise flags and, for switches, deletions and read marks, show the expected result at
 * once. Successes and failures then set a definite value instead of flipping again, so the final
 * state does not depend on what a load has stored in between.
 */
export const alertsReducer = (state = initialState, action: AlertsAction): AlertsState => {
  switch (action.type) {
    case AlertsActionType.LOAD_CURRENT_DEVICE_REQUEST:
      return { ...state, loadingCurrentDevice: true };
    // Marks the found device and takes the mark from the others in the same pass.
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
    // Clears both flags because the action does not tell which request it answers. After a quiet
    // load both are down already.
    case AlertsActionType.GET_ALERT_USER_SUCCESS:
      return {
        ...state,
        enabled: action.payload.enabled,
        loadingAlertUser: false,
        refreshingAlertUser: false,
      };
    // Negates the payload and not the stored flag, because the switch may show off for want of a
    // device while the store has `true`. A press then sends `false`, and the result is `true`, as
    // the user expects.
    case AlertsActionType.TOGGLE_ALERT_USER_REQUEST:
      return { ...state, enabled: !action.payload };
    // A success confirms what shows already, unless a load has brought the former state back.
    case AlertsActionType.TOGGLE_ALERT_USER_SUCCESS:
    case AlertsActionType.TOGGLE_ALERT_USER_FAILURE:
      return { ...state, enabled: action.payload };
    case AlertsActionType.GET_DEVICES_REQUEST:
      return { ...state, loadingDevices: true };
    case AlertsActionType.GET_DEVICES_REFRESH_REQUEST:
      return { ...state, refreshingDevices: true };
    // With b marked before and a and b in the answer, b is marked again. If b is no longer in the
    // answer, no device is marked.
    case AlertsActionType.GET_DEVICES_SUCCESS:
      return {
        ...state,
        // The answer knows no current device: the mark is carried over.
        devices: markCurrent(action.payload, state.devices.find(device => device.current)?.id),
        loadingDevices: false,
        refreshingDevices: false,
      };
    // Leaves `creatingDevice` alone, which belongs to the registration of an e-mail address.
    case AlertsActionType.REGISTER_CURRENT_DEVICE_REQUEST:
    case AlertsActionType.UPDATE_ALERT_REQUEST:
      return { ...state, loading: true };
    case AlertsActionType.CREATE_DEVICE_REQUEST:
      return { ...state, loading: true, creatingDevice: true };
    // The payload brings its own `current` mark, set by the epic, so this phone is known without
    // another lookup.
    case AlertsActionType.REGISTER_CURRENT_DEVICE_SUCCESS:
      return { ...state, devices: withAdded(state.devices, action.payload), loading: false };
    case AlertsActionType.CREATE_DEVICE_SUCCESS:
      return {
        ...state,
        devices: withAdded(state.devices, action.payload),
        loading: false,
        creatingDevice: false,
      };
    // Shows the new position before the service has answered; the payload serves just to find the
    // device.
    case AlertsActionType.TOGGLE_DEVICE_REQUEST:
      return {
        ...state,
        devices: withChanged(state.devices, action.payload, switched),
        loading: true,
      };
    // Both carry the flag that is to stand: for a device that was on, the request shows off, a
    // success confirms `false` and a failure brings back `true`.
    case AlertsActionType.TOGGLE_DEVICE_SUCCESS:
    case AlertsActionType.TOGGLE_DEVICE_FAILURE:
      return { ...state, devices: withSwitchOf(state.devices, action.payload), loading: false };
    // Lowers both flags, as it ends the registration of an address and of this phone alike.
    case AlertsActionType.CREATE_DEVICE_FAILURE:
      return { ...state, loading: false, creatingDevice: false };
    case AlertsActionType.UPDATE_ALERT_FAILURE:
      return { ...state, loading: false };
    // Removed at the request already. The success removes the device once more in case a load has
    // listed it again in between.
    case AlertsActionType.DELETE_DEVICE_REQUEST:
    case AlertsActionType.DELETE_DEVICE_SUCCESS:
    case AlertsActionType.DELETE_DEVICE_on_sign_out_REQUEST:
      return { ...state, devices: without(state.devices, action.payload) };
    case AlertsActionType.GET_ALERTS_REQUEST:
      return { ...state, loadingAlerts: true };
    case AlertsActionType.GET_ALERTS_REFRESH_REQUEST:
      return { ...state, refreshingAlerts: true };
    // Replaces the whole list, so changes made during the load must already be worked into the
    // payload.
    case AlertsActionType.GET_ALERTS_SUCCESS:
      return {
        ...state,
        alerts: action.payload,
        loadingAlerts: false,
        refreshingAlerts: false,
      };
    case AlertsActionType.HYDRATE_ALERTS_REQUEST:
      return { ...state, hydratingAlerts: true };
    // The payload is the full list that the epic has combined with the stored alerts at the moment
    // the names arrived.
    case AlertsActionType.HYDRATE_ALERTS_SUCCESS:
      return { ...state, alerts: action.payload, hydratingAlerts: false };
    // Remembers the requested alert until the creation succeeds or fails, while `loading` may be
    // lowered earlier by other work that shares the flag.
    case AlertsActionType.CREATE_ALERT_REQUEST:
      return { ...state, loading: true, creatingAlert: action.payload };
    // Appends a new alert, or replaces the row when the service has answered with one that is
    // already listed.
    case AlertsActionType.CREATE_ALERT_SUCCESS:
      return {
        ...state,
        alerts: withAdded(state.alerts, action.payload),
        loading: false,
        creatingAlert: undefined,
      };
    case AlertsActionType.CREATE_ALERT_FAILURE:
      return { ...state, loading: false, creatingAlert: undefined };
    // Flips the stored flag. The epic sends the negated flag of the payload, so the payload must
    // match the store.
    case AlertsActionType.TOGGLE_ALERT_REQUEST:
      return {
        ...state,
        alerts: withChanged(state.alerts, action.payload, switched),
        loading: true,
      };
    // A failure brings the value that the service still has, which after several quick presses
    // need not be the one before the last press.
    case AlertsActionType.TOGGLE_ALERT_SUCCESS:
    case AlertsActionType.TOGGLE_ALERT_FAILURE:
      return { ...state, alerts: withSwitchOf(state.alerts, action.payload), loading: false };
    // Lays the answer over the stored alert, so fields the answer lacks, such as a name from an
    // earlier hydration, stay visible until the next one is done.
    case AlertsActionType.UPDATE_ALERT_SUCCESS:
      return {
        ...state,
        alerts: withChanged(state.alerts, action.payload, alert => ({
          ...alert,
          ...action.payload,
        })),
        loading: false,
      };
    // The second removal matters when a load that began before the deletion has brought the row
    // back.
    case AlertsActionType.DELETE_ALERT_REQUEST:
    case AlertsActionType.DELETE_ALERT_SUCCESS:
      return { ...state, alerts: without(state.alerts, action.payload) };
    // Both requests share one flag, so the start-up load looks like a plain one to the screens.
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
    case AlertsActionType.DELETE_NOTIFICATION_REQUEST:
    case AlertsActionType.DELETE_NOTIFICATION_SUCCESS:
      return { ...state, notifications: without(state.notifications, action.payload) };
    // Marks the notifications with this phone's time before the service has confirmed it.
    case AlertsActionType.MARK_NOTIFICATIONS_AS_READ_REQUEST:
      return { ...state, notifications: withReadMark(state.notifications, action.payload) };
    case AlertsActionType.MARK_NOTIFICATIONS_AS_READ_SUCCESS: {
      // Reads the state from before this action and asks for exactly `null`. Of the ids a and b,
      // if a still has its mark from the request and a load has brought b back unread, just b gets
      // a new time.
      const isUnread = (id: string) =>
        state.notifications.some(record => record.id === id && record.readAt === null);
      return {
        ...state,
        notifications: withReadMark(state.notifications, action.payload.filter(isUnread)),
      };
    }
    // Returns the same object, so an action without a case here causes no change for those who
    // compare states.
    default:
      return state;
  }
};
