import { KeysApi, type RestClient } from './keysApi';

const createApi = (post: RestClient['post']) => new KeysApi({ post } as RestClient);

it('asks for the holdings of a fund without their weight, which comes unasked', async () => {
  const post = jest.fn().mockResolvedValue({ data: { holdings: { f: { a: {} } } } });
  const keys = [{ key: 'weight', alias: 'w' }, { key: 'p_l' }];
  expect(await createApi(post).fetchHoldingsKeyData('f', keys, '')).toEqual({ a: {} });
  expect(post).toHaveBeenCalledWith('/keys', {
    ids: [{ type: 'holdings', id: 'f' }],
    keys: [{ key: 'p_l' }],
  });
  expect(await createApi(post).fetchHoldingsKeyData('g', keys)).toBeUndefined();
});

it.each([
  [
    { message: 'Status 403', response: { status: 403, data: { message: 'No access' } } },
    'No access',
  ],
  [{ message: 'Network Error' }, 'Network Error'],
  [{ message: '' }, 'Undefined error'],
])('fails with the same failure and a message to read', async (failure, message) => {
  const answer = createApi(() => Promise.reject(failure)).fetchULXsKeyData(['a'], []);
  await expect(answer).rejects.toBe(failure);
  expect(failure.message).toBe(message);
});
