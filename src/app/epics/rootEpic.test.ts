import AsyncStorage from '@react-native-async-storage/async-storage';
import { appActionCreators } from '../../core/store/appSlice';
import { startApp } from '../testing/testApp';

jest.useFakeTimers();

it('an epic that has thrown hears the next action', async () => {
  const complain = jest.spyOn(console, 'error').mockImplementation();
  const { store } = startApp();
  const choose = (id: string) =>
    store.dispatch(appActionCreators.setMoversActiveItem({ id, label: id }));
  jest.mocked(AsyncStorage.setItem).mockImplementationOnce(() => {
    throw new Error('No storage');
  });
  choose('a');
  choose('b');
  await jest.runAllTimersAsync();
  expect(store.getState().app.moversActiveItem).toMatchObject({ id: 'b' });
  expect(complain.mock.calls).toEqual([['Error: No storage']]);
});
