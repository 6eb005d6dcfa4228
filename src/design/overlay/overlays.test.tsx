import 'react-native-gesture-handler/jestSetup';
import '../../core/texts';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { BackHandler } from 'react-native';
import { Flex } from '../layout/Flex';
import { Modal } from '../modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../modal/modalButtons';
import { TextLabel } from '../text/TextLabel';
import { ToastPopup } from '../toast/ToastPopup';
import type { PopupHandle } from './Popup';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

/** In small steps: what a timer changes is drawn only after each. */
const wait = (time: number) => {
  for (let passed = 0; passed < time; passed += 50) {
    act(() => jest.advanceTimersByTime(50));
  }
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('a toast', () => {
  const setUp = () => {
    const toast = createRef<PopupHandle>();
    const onHide = jest.fn();
    const draw = (message: string) => <ToastPopup ref={toast} message={message} onHide={onHide} />;
    const { rerender } = render(draw('first'));
    const show = (message: string) => {
      rerender(draw(message));
      act(() => toast.current?.show());
    };
    const hide = () => act(() => toast.current?.hide());
    return { onHide, show, hide };
  };

  it('leaves 3000 ms after it was fully shown, and is not timed anew by a second one', () => {
    const { onHide, show } = setUp();
    show('first');
    wait(1000);
    show('second');
    wait(1900);
    expect(screen.getByText('second')).toBeTruthy();
    expect(onHide).not.toHaveBeenCalled();
    wait(200);
    expect(screen.queryByText('second')).toBeNull();
    expect(onHide).toHaveBeenCalledTimes(1);
  });

  it('stays its full time when the former one was closed early', () => {
    const { show, hide } = setUp();
    show('first');
    wait(2000);
    hide();
    show('second');
    wait(2900);
    expect(screen.getByText('second')).toBeTruthy();
    wait(200);
    expect(screen.queryByText('second')).toBeNull();
  });

  it('goes at the back button', () => {
    const { onHide, show } = setUp();
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    listen.mockReturnValue({ remove: () => {} });
    show('first');
    wait(100);
    act(() => listen.mock.lastCall?.[1]({} as never));
    wait(100);
    expect(onHide).toHaveBeenCalledTimes(1);
  });
});

describe('a dialog', () => {
  it('stays until it is dismissed, and leaves the tree then', () => {
    const dialog = createRef<PopupHandle>();
    render(<Modal ref={dialog} buttons={MODAL_BUTTONS_PRESETS.DELETE({})} title="Sure?" />);
    act(() => dialog.current?.show());
    wait(5000);
    expect(screen.getByText('Sure?')).toBeTruthy();
    fireEvent.press(screen.getByTestId('backdrop'));
    wait(100);
    expect(screen.queryByTestId('backdrop')).toBeNull();
  });

  it('closes only by its owner when dismissal is prevented', () => {
    const dialog = createRef<PopupHandle>();
    render(<Modal ref={dialog} preventDismissal title="Sure?" />);
    act(() => dialog.current?.show());
    wait(100);
    fireEvent.press(screen.getByTestId('backdrop'));
    wait(100);
    expect(screen.getByText('Sure?')).toBeTruthy();
    act(() => dialog.current?.hide());
    wait(100);
    expect(screen.queryByText('Sure?')).toBeNull();
  });
});

it('calls a long press after 200 ms, and then no tap', async () => {
  const onPress = jest.fn();
  const onLongPress = jest.fn();
  render(
    <Flex onLongPress={onLongPress} onPress={onPress}>
      <TextLabel>box</TextLabel>
    </Flex>,
  );
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.longPress(screen.getByText('box'), { duration: 210 });
  expect([onPress.mock.calls.length, onLongPress.mock.calls.length]).toEqual([0, 1]);
  await user.press(screen.getByText('box'));
  expect([onPress.mock.calls.length, onLongPress.mock.calls.length]).toEqual([1, 1]);
});
