import { act } from '@testing-library/react-native';
import { PubHubService } from '../../../services/PubHubService';
import { type Answer, replaceNetwork } from '../../../services/testing/testNetwork';

/** Lets requests go out and answers come in. Needs fake timers. */
export const settle = () => act(() => jest.advanceTimersByTimeAsync(1));

/** For tests: a content hub that answers each request when, and with what, the test says. */
export const startHub = () => {
  const waiting: ((answer: Answer) => void)[] = [];
  const requests = replaceNetwork(() => new Promise(send => waiting.push(send)));
  PubHubService.init();
  return {
    /** All requests so far, as path, query and body. */
    getRequests: async () => {
      await settle();
      return requests.map(({ url, params, body }) => [url.split('/pubhub')[1], params, body]);
    },
    /** Answers the request of this number, counted from 0. */
    answer: async (index: number, answer: Answer) => {
      await settle();
      waiting[index](answer);
      await settle();
    },
  };
};

/** A cursor page of stories of one instant, each titled with its id. */
export const pageOf = (ids: string[], next?: string): Answer => ({
  data: {
    results: ids.map(id => ({
      publicationId: id,
      publicationType: 'mtn',
      title: id,
      publicationDate: '2020-03-02T12:00:00.000Z',
    })),
    pagination: { next },
  },
});
