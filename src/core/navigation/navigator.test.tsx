import {
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import {
  back,
  handleOnReady,
  handleOnStateChange,
  isTabsVisible,
  navigate,
  navigateToSnapshot,
  push,
  setNavigationTracking,
  setRootNavigator,
  useAskBeforeLeave,
} from './navigator';
import type { RouteName } from './routes';
import { createNavigator, createSignedInTree } from './testing/testNavigator';

jest.useFakeTimers();

/** For each question that the form has asked, its "Confirm". */
const questions: (() => void)[] = [];
const ChangedForm = () => {
  useAskBeforeLeave(true, leave => questions.push(leave));
  return null;
};
const SignedIn = createSignedInTree({ EDIT_PROFILE: ChangedForm });
const Root = createNavigator();

const container = createNavigationContainerRef<ParamListBase>();
const trackScreenView = jest.fn();

/** What lies over each other, innermost names only, such as "MARKETS > MENU". */
const getStack = (state: NavigationState): string =>
  (state.type === 'tab' ? [state.routes[state.index]] : state.routes)
    .map(route => (route.state ? getStack(route.state as NavigationState) : route.name))
    .join(' > ');

const settle = () => act(() => jest.runAllTimersAsync());
const run = async (...steps: (() => void)[]) => {
  for (const step of steps) {
    act(step);
    await settle();
  }
  return getStack(container.getRootState() as NavigationState);
};

beforeEach(async () => {
  questions.length = 0;
  trackScreenView.mockClear();
  setNavigationTracking({ viewNavigationTracking: jest.fn(), trackScreenView });
  render(
    <NavigationContainer
      ref={container}
      onReady={handleOnReady}
      onStateChange={handleOnStateChange}
    >
      <Root.Navigator>
        <Root.Screen component={SignedIn} name="PRIVATE" />
      </Root.Navigator>
    </NavigationContainer>,
  );
  setRootNavigator(container);
  await settle();
});

const security = (tickerULX: string) => () => navigateToSnapshot({ tickerULX });
const openModal = () => navigate('EDIT_WATCHLIST');

it.each<[string, (() => void)[], string]>([
  [
    'opens a screen of a tab never shown above its first one',
    [() => navigate('DETAIL_VIEW')],
    'WATCHLISTS > DETAIL_VIEW',
  ],
  [
    'goes back to an open screen',
    [() => navigate('DETAIL_VIEW'), () => navigate('WATCHLISTS')],
    'WATCHLISTS',
  ],
  [
    'reaches a tab from above the tabs',
    [security('eq-aaaaaa'), () => navigate('NEWS_STACK')],
    'NEWS',
  ],
  [
    'takes a path in parts',
    [openModal, () => navigate('HOME_TABS_STACK', { screen: 'ARTICLE' })],
    'MARKETS > ARTICLE',
  ],
  ['closes a modal before it pushes', [openModal, () => push('ARTICLE')], 'MARKETS > ARTICLE'],
  [
    'keeps both of two calls in one turn',
    [
      () => {
        navigate('WATCHLISTS');
        navigate('MENU');
      },
    ],
    'WATCHLISTS > MENU',
  ],
  [
    'never stacks two security pages',
    [security('eq-aaaaaa'), openModal, security('eq-bbbbbb')],
    'MARKETS > SECURITY_ANALYSIS',
  ],
])('%s', async (_, steps, stack) => {
  expect(await run(...steps)).toBe(stack);
});

it('hands the security and the tab to the page', async () => {
  await run(() => navigateToSnapshot({ tickerULX: 'eq-m36fk8', name: 'A', value: 'B' }, 'News'));
  expect(container.getCurrentRoute()?.params).toEqual({
    item: { id: 'eq-m36fk8', name: 'A', tickerValue: 'B' },
    initialTab: 'News',
  });
});

it('knows whether the tab bar shows, and reports each new screen once', async () => {
  expect(isTabsVisible()).toBe(true);
  await run(
    () => navigate('NEWS', { a: 1 }),
    () => navigate('NEWS', { a: 2 }),
  );
  expect(isTabsVisible()).toBe(true);
  await run(openModal);
  expect(isTabsVisible()).toBe(false);
  expect(trackScreenView.mock.calls).toEqual([
    ['MARKETS', 'NEWS'],
    ['NEWS', 'EDIT_WATCHLIST'],
  ]);
});

describe('a screen that guards its leave', () => {
  const FORM = 'MARKETS > MENU > EDIT_PROFILE';
  const confirm = () => questions[questions.length - 1]();
  const articleOver = (route: RouteName) => () => {
    navigate(route);
    push('ARTICLE');
  };
  beforeEach(() =>
    run(
      () => navigate('MENU'),
      () => navigate('EDIT_PROFILE'),
    ),
  );

  it.each<[string, (() => void)[], string, string]>([
    ['two steps', [articleOver('WATCHLISTS')], FORM, 'WATCHLISTS > ARTICLE'],
    [
      'a leave from screens above it',
      [() => push('ARTICLE'), openModal, articleOver('WATCHLISTS')],
      `${FORM} > ARTICLE`,
      'WATCHLISTS > ARTICLE',
    ],
    [
      'a security that replaces one above it',
      [security('eq-aaaaaa'), security('eq-bbbbbb')],
      `${FORM} > SECURITY_ANALYSIS`,
      'MARKETS > SECURITY_ANALYSIS',
    ],
  ])('asks once about %s, and lets all of it through', async (_, steps, asking, confirmed) => {
    expect(await run(...steps)).toBe(asking);
    expect(await run(confirm)).toBe(confirmed);
    expect(questions).toHaveLength(1);
  });

  it('does not make up for cancelled steps at a later leave', async () => {
    const ownBackArrow = () => container.goBack();
    expect(await run(articleOver('WATCHLISTS'), ownBackArrow, confirm)).toBe('MARKETS > MENU');
    expect(await run(back)).toBe('MARKETS');
  });

  it('is not asked about what only opens on top', async () => {
    expect(await run(articleOver('SECURITY_ANALYSIS'))).toBe(
      `${FORM} > SECURITY_ANALYSIS > ARTICLE`,
    );
    expect(questions).toHaveLength(0);
  });
});
