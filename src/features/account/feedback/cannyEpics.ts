// No screen uses this yet.
import { ofType } from 'redux-observable';
import { catchError, defer, map, mergeMap, type Observable, of, startWith, switchMap } from 'rxjs';
import { pop } from '../../../core/navigation/navigator';
import { type AppAction, appActionCreators } from '../../../core/store/appSlice';
import { reportFailure } from '../../../core/store/reportFailure';
import { untilSignedOut } from '../../../core/store/untilSignedOut';
import i18n from '../../../core/texts';
import { UDMService } from '../../../services';
import {
  type CannyAction,
  cannyActionCreators,
  CannyActionType,
  type FeedbackBoard,
  type FeedbackEntry,
} from './cannySlice';

type Action = CannyAction | AppAction;

const toForm = ({ boardId, title, description, photos = [] }: FeedbackEntry) => {
  const form = new FormData();
  form.append('boardId', boardId);
  form.append('title', title);
  form.append('description', description);
  for (const { uri, name } of photos) {
    // A phone's form takes a file by its address. The type is the same whatever the real format.
    form.append('photos', { uri, name, type: 'image/jpeg' } as unknown as Blob);
  }
  return form;
};

export const getBoardsEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(CannyActionType.GET_BOARDS_REQUEST),
    switchMap(() =>
      defer(() => UDMService.cannyBoards<FeedbackBoard>()).pipe(
        map(({ data }) => cannyActionCreators.getBoardsSuccess(data)),
        catchError(reportFailure),
        untilSignedOut(action$),
      ),
    ),
  );

export const createFeedbackEpic = (action$: Observable<Action>): Observable<Action> =>
  action$.pipe(
    ofType(CannyActionType.CREATE_FEEDBACK_REQUEST),
    switchMap(({ payload }) =>
      defer(() => UDMService.cannyFeedback(toForm(payload))).pipe(
        mergeMap(() => {
          pop(1);
          return of(
            cannyActionCreators.createFeedbackSuccess(),
            appActionCreators.dataLoadingStop(),
            appActionCreators.showSuccessMessage(i18n.t('actions:feedback_sent')),
          );
        }),
        catchError(reportFailure),
        startWith(appActionCreators.dataLoadingStart()),
        untilSignedOut(action$),
      ),
    ),
  );

export const cannyEpics = [getBoardsEpic, createFeedbackEpic];
