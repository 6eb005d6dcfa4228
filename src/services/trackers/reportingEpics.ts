import { ofType } from 'redux-observable';
import { catchError, from, map, type Observable, of, switchMap } from 'rxjs';
import { type AppAction, appActionCreators } from '../../core/store/appSlice';
import {
  type ReportingAction,
  reportingActionCreators,
  ReportingActionType,
} from '../../core/store/reportingSlice';
import { CrashReportService } from './CrashReportService';

type Result = Observable<ReportingAction | AppAction>;

const sendReport = (failure: unknown, success: () => ReportingAction): Result =>
  from(CrashReportService.sendApiErrorReport(failure)).pipe(
    map(success),
    catchError(() => of(appActionCreators.ignoreError())),
  );

export const sendApiReportEpic = (action$: Observable<ReportingAction>): Result =>
  action$.pipe(
    ofType(ReportingActionType.SEND_API_REPORT_REQUEST),
    switchMap(({ payload }) => sendReport(payload, reportingActionCreators.sendApiReportSuccess)),
  );

export const sendReportAttributesEpic = (action$: Observable<ReportingAction>): Result =>
  action$.pipe(
    ofType(ReportingActionType.SEND_REPORT_ATTRIBUTES_REQUEST),
    switchMap(({ payload }) =>
      sendReport(payload, reportingActionCreators.sendReportAttributesSuccess),
    ),
  );

export const sendReportLogEpic = (action$: Observable<ReportingAction>): Result =>
  action$.pipe(
    ofType(ReportingActionType.SEND_REPORT_LOG_REQUEST),
    map(({ payload }) => {
      CrashReportService.sendReportLog(payload);
      return reportingActionCreators.sendReportLogSuccess();
    }),
  );

export const reportingEpics = [sendApiReportEpic, sendReportAttributesEpic, sendReportLogEpic];
