import '../../../core/texts';
import { Observable, Subject } from 'rxjs';
import { initialRootState } from '../../../app/rootReducer';
import { signedIn, startApp } from '../../../app/testing/testApp';
import { sleep } from '../../../core/sleep';
import type { StoreAction } from '../../../core/store/createAction';
import { rootActionCreators } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import type { UlmDataProvider } from '../../../data/engine/UlmDataProvider';
import { initServices, UlmDataService } from '../../../services';
import {
  type Answer,
  replaceNetwork,
  type SentRequest,
} from '../../../services/testing/testNetwork';
import {
  getBodyForMYWUpdate,
  transformWatchlistContainerDTO,
  type WatchlistUpdateBody,
} from '../../../services/watchlists';
import { addWatchlistGroupSection, createWatchlistObject } from '../watchlistModel';

type Stored = WatchlistUpdateBody & { id: string };

/** How one request goes: its way to the service, the answer's way back, or a refusal. */
export interface Plan {
  arrives?: number;
  delay?: number;
  status?: number;
  /** What comes back although the service has done what it was asked for. */
  answer?: Answer;
}

/** The last security stands in the section "g". */
const createStored = (id: string, ULXs: string[]): Stored => ({
  id,
  ...getBodyForMYWUpdate(
    addWatchlistGroupSection({
      watchlist: createWatchlistObject(`List ${id}`, ULXs),
      groupKey: 'custom',
      sectionKey: 'g',
      sectionTitle: 'Group',
      ULXs: ULXs.slice(-1),
    }),
  ),
});

const toPath = ({ url }: SentRequest) => url.split('/users/watchlists')[1]?.slice(1);

const serve = (stored: Stored[], request: SentRequest): Answer => {
  const { method, params } = request;
  const path = toPath(request);
  const body = request.body as Stored & { structure: string[] };
  if (path === 'structure' && method === 'PUT') {
    stored.sort((a, b) => body.structure.indexOf(a.id) - body.structure.indexOf(b.id));
    return {};
  }
  if (path?.endsWith('structure')) {
    const mark = ({ ULXs }: Stored) => params && { isULXIncluded: ULXs.includes(`${params.ulx}`) };
    return { data: stored.map(one => ({ id: one.id, title: one.title, ...mark(one) })) };
  }
  if (method === 'POST') stored.push({ ...body, id: 'new' });
  const found = stored.find(({ id }) => id === (path || 'new'));
  if (!found) return { status: 404, data: { message: 'Not found.' } };
  if (method === 'DELETE') stored.splice(stored.indexOf(found), 1);
  if (method === 'PUT' || method === 'PATCH') Object.assign(found, body);
  return { data: { data: { ...found } } };
};

/** Live data that only says which securities are followed. */
const replaceLiveData = () => {
  const streams = new Set<{ ULXs: string[]; rows$: Subject<UlmDataRow[]> }>();
  const loadULXsData = (requests$: Observable<{ ULXs: string[] }>) =>
    new Observable<UlmDataRow[]>(subscriber => {
      const stream = { ULXs: [] as string[], rows$: new Subject<UlmDataRow[]>() };
      streams.add(stream);
      subscriber.add(requests$.subscribe(({ ULXs }) => (stream.ULXs = ULXs)));
      stream.rows$.subscribe(subscriber);
      return () => streams.delete(stream);
    });
  UlmDataService.provider = {
    loadULXsData,
    loadStaticULXsData: (request: { ULXs: string[] }) =>
      loadULXsData(new Observable(subscriber => subscriber.next(request))),
  } as unknown as UlmDataProvider;
  return streams;
};

/**
 * For tests, under fake timers: the store and all epics, with the watchlists "w1" (A, B, C) and
 * "w2" (D) on the service. Must be ended with `signOut`, which ends what still runs.
 */
export const startWatchlistsApp = () => {
  const stored = [createStored('w1', ['A', 'B', 'C']), createStored('w2', ['D'])];
  const plans: Plan[] = [];
  const savePlans: Plan[] = [];
  const requests = replaceNetwork(async request => {
    const {
      arrives = 0,
      delay = 0,
      status,
      answer: told,
    } = (request.method === 'GET' ? undefined : savePlans.shift()) ?? plans.shift() ?? {};
    if (arrives) await sleep(arrives);
    const answer = status ? { status, data: { message: 'Refused' } } : serve(stored, request);
    if (delay) await sleep(delay);
    return told ?? answer;
  });
  initServices();
  const streams = replaceLiveData();
  const openDevice = () => {
    const watchlistsStructure = stored.map(({ id, title }) => ({ id, title }));
    const app = startApp({
      ...signedIn,
      watchlists: { ...initialRootState.watchlists, watchlistsStructure },
    });
    const send = (...actions: StoreAction[]) =>
      actions.forEach(action => app.store.dispatch(action));
    return {
      ...app,
      send,
      getState: () => app.store.getState().watchlists,
      signOut: () => send(rootActionCreators.clearAppState()),
    };
  };
  return {
    ...openDevice(),
    /** Another one of the same user. */
    openDevice,
    requests,
    /** For the next requests, in the order in which they leave. */
    plan: (...next: Plan[]) => plans.push(...next),
    /** For the next requests that change something. */
    planSaves: (...next: Plan[]) => savePlans.push(...next),
    /** From here on all goes well. */
    dropPlans: () => plans.splice(0),
    /** The requests since the last look. */
    takeCalls: () => requests.splice(0).map(request => `${request.method} ${toPath(request)}`),
    getStored: (id: string) =>
      transformWatchlistContainerDTO({ data: stored.find(one => one.id === id) })!,
    getStoredIds: () => stored.map(({ id }) => id),
    getFollowed: () => [...streams].map(({ ULXs }) => ULXs.join('')),
    getRows$: () => [...streams][0].rows$,
  };
};
