import { type ActionOf, createAction } from './createAction';

/** Reports leave no trace in the store. */
export type ReportingState = Record<string, never>;

export const ReportingActionType = {
  SEND_API_REPORT_REQUEST: 'SEND_API_REPORT_REQUEST',
  SEND_API_REPORT_SUCCESS: 'SEND_API_REPORT_SUCCESS',
  SEND_REPORT_ATTRIBUTES_REQUEST: 'SEND_REPORT_ATTRIBUTES_REQUEST',
  SEND_REPORT_ATTRIBUTES_SUCCESS: 'SEND_REPORT_ATTRIBUTES_SUCCESS',
  SEND_REPORT_LOG_REQUEST: 'SEND_REPORT_LOG_REQUEST',
  SEND_REPORT_LOG_SUCCESS: 'SEND_REPORT_LOG_SUCCESS',
} as const;

export const reportingActionCreators = {
  sendApiReportRequest: (failure: unknown) =>
    createAction(ReportingActionType.SEND_API_REPORT_REQUEST, failure),
  sendApiReportSuccess: () => createAction(ReportingActionType.SEND_API_REPORT_SUCCESS),
  sendReportAttributesRequest: (failure: unknown) =>
    createAction(ReportingActionType.SEND_REPORT_ATTRIBUTES_REQUEST, failure),
  sendReportAttributesSuccess: () =>
    createAction(ReportingActionType.SEND_REPORT_ATTRIBUTES_SUCCESS),
  sendReportLogRequest: (message: string) =>
    createAction(ReportingActionType.SEND_REPORT_LOG_REQUEST, message),
  sendReportLogSuccess: () => createAction(ReportingActionType.SEND_REPORT_LOG_SUCCESS),
};
export type ReportingAction = ActionOf<typeof reportingActionCreators>;

export const initialState: ReportingState = {};

export const reportingReducer = (state = initialState): ReportingState => state;
