import { act, renderHook } from '@testing-library/react-native';
import { DataService } from '../services';
import { type Answer, replaceNetwork } from '../services/testing/testNetwork';
import { useFetchKeys } from './useFetchKeys';

const keys = ['t'];

it('stops loading when its list is emptied before the answer', async () => {
  replaceNetwork(() => new Promise<Answer>(() => undefined));
  DataService.init();
  const hook = renderHook((ULXs: string[]) => useFetchKeys(ULXs, keys), {
    initialProps: ['eq-000001'],
  });
  expect(hook.result.current.isLoading).toBe(true);
  await act(async () => hook.rerender([]));
  expect(hook.result.current).toEqual({ isLoading: false, data: null });
});
