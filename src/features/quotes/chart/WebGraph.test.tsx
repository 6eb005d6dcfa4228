import '../../../core/texts';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { GraphType } from '../../../core/model/graphs/graphKinds';
import { FocusedScreen } from '../../../core/navigation/testing/FocusedScreen';
import { renewShown } from '../../../fetching/renewals';
import { initServices } from '../../../services';
import { WebGraph } from './WebGraph';

jest.mock('react-native-webview', () => ({ WebView: 'PlatformWebView' }));

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const getPages = () =>
  screen.UNSAFE_queryAllByType('PlatformWebView' as unknown as ComponentType<any>);
const end = (
  page: ReturnType<typeof getPages>[number],
  event:
    'onLoad' | 'onError' | 'onHttpError' | 'onContentProcessDidTerminate' | 'onRenderProcessGone',
) => act(() => page.props[event]());

beforeEach(() => {
  jest.useFakeTimers();
  initServices();
});
afterEach(() => jest.useRealTimers());

const open = async () => {
  render(<WebGraph ULXs={['eq-a']} graphType={GraphType.PRICE} />, { wrapper: FocusedScreen });
  await wait(0);
  return getPages()[0];
};

it('shows an old chart until a newer one is drawn, also after a failure', async () => {
  const friday = await open();
  end(friday, 'onLoad');
  act(() => renewShown());
  await wait(0);
  expect(getPages()).toHaveLength(2);
  // The second pause is the longer one.
  for (const pause of [4000, 8000]) {
    // As Android tells it.
    const [failed] = getPages();
    end(failed, 'onLoad');
    end(failed, 'onError');
    await wait(pause / 2 + 1);
    expect(getPages()).toEqual([friday]);
    await wait(pause / 2);
  }
  const [monday, ...others] = getPages();
  expect(others).toEqual([friday]);
  end(monday, 'onLoad');
  expect(getPages()).toHaveLength(2);
  await wait(2000);
  expect(getPages()).toEqual([monday]);
});

it('repeats a chart that has failed, by itself or at a press', async () => {
  end(await open(), 'onHttpError');
  fireEvent.press(screen.getByText('Reload'));
  await wait(0);
  end(getPages()[0], 'onHttpError');
  screen.getByText('Something went wrong.');
  await wait(4000);
  end(getPages()[0], 'onLoad');
  await wait(2000);
  expect(screen.queryByText('Something went wrong.')).toBeNull();
  expect(getPages()).toHaveLength(1);
});

it.each(['onContentProcessDidTerminate', 'onRenderProcessGone'] as const)(
  'repeats a chart that the system has ended: %s',
  async event => {
    const ended = await open();
    end(ended, 'onLoad');
    await wait(2000);
    end(ended, event);
    await wait(4000);
    const [chart] = getPages();
    end(chart, 'onLoad');
    await wait(2000);
    expect(getPages()).toEqual([chart]);
  },
);
