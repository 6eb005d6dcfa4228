import { signedIn, startApp } from '../../../app/testing/testApp';
import { setRootNavigator } from '../../../core/navigation/navigator';
import { rootActionCreators } from '../../../core/store/rootState';
import { initServices } from '../../../services';
import { type Answer, replaceNetwork } from '../../../services/testing/testNetwork';
import { cannyActionCreators } from './cannySlice';

jest.useFakeTimers();

const { getBoardsRequest, createFeedbackRequest } = cannyActionCreators;
const entry = { boardId: 'ideas', title: 'Bonds', description: 'More of them' };
const settle = () => jest.runAllTimersAsync();

/** The app with a service whose answers the test gives. */
const start = () => {
  const answers: ((answer: Answer) => void)[] = [];
  const requests = replaceNetwork(() => new Promise(resolve => answers.push(resolve)));
  initServices();
  const navigate = jest.fn();
  setRootNavigator({
    isReady: () => true,
    canGoBack: () => true,
    addListener: () => () => {},
    dispatch: navigate,
  } as never);
  const answer = async (...given: Answer[]) => {
    await settle();
    given.forEach(one => answers.shift()?.(one));
    await settle();
  };
  return { ...startApp(signedIn), requests, answer, navigate };
};

afterEach(() => jest.restoreAllMocks());

it('keeps the boards as they came, also over a load that fails', async () => {
  const { store, requests, answer, getToast } = start();
  const boards = [{ id: 'ideas', postCount: 3 }];
  store.dispatch(getBoardsRequest());
  await answer({ data: boards });
  store.dispatch(getBoardsRequest());
  await answer({ status: 503 });
  expect(requests[0].url).toMatch(/\/api\/v3\/users\/feedback\/boards$/);
  expect(store.getState().canny).toEqual({ boards });
  expect(getToast()).toBe('Something went wrong');
});

it('posts two entries with their photos, and leaves the screen for the later one alone', async () => {
  const append = jest.spyOn(FormData.prototype, 'append');
  const { store, requests, answer, navigate, getToast } = start();
  const photo = { uri: 'file:///a.png', name: 'a.png' };
  store.dispatch(createFeedbackRequest(entry));
  store.dispatch(createFeedbackRequest({ ...entry, photos: [photo] }));
  await answer({});
  const texts = Object.entries(entry);
  expect(append.mock.calls).toEqual([
    ...texts,
    ...texts,
    ['photos', { ...photo, type: 'image/jpeg' }],
  ]);
  expect(requests.map(({ method }) => method)).toEqual(['POST', 'POST']);
  expect(store.getState().app.isDataLoading).toBe(true);

  await answer({});
  expect(navigate.mock.calls).toMatchObject([[{ type: 'POP', payload: { count: 1 } }]]);
  expect(store.getState().app.isDataLoading).toBe(false);
  expect(getToast()).toBe('Feedback sent successfully');
});

it('closes no screen after a failure, nor for the next user', async () => {
  const { store, answer, navigate, getToast } = start();
  store.dispatch(createFeedbackRequest(entry));
  await answer({ status: 400, data: { message: 'No such board' } });
  expect(getToast()).toBe('No such board');

  store.dispatch(createFeedbackRequest(entry));
  store.dispatch(getBoardsRequest());
  await settle();
  store.dispatch(rootActionCreators.clearAppState());
  await answer({}, { data: [{ id: 'ideas' }] });
  expect(navigate).not.toHaveBeenCalled();
  expect([getToast(), store.getState().canny.boards]).toEqual([undefined, []]);
});
