import 'react-native-gesture-handler/jestSetup';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { appActionCreators, appReducer } from '../../core/store/appSlice';
import type { StoreAction } from '../../core/store/createAction';
import { initServices } from '../../services';
import { type Answer, replaceNetwork } from '../../services/testing/testNetwork';
import { authActionCreators, authReducer } from '../authSlice';
import { LogInEmail } from '../logIn/LogInEmail';
import { LogInPassword } from '../logIn/LogInPassword';
import { openAuthSession } from '../logIn/openAuthSession';
import { openAuthSession as openInBrowser } from '../logIn/openAuthSession.web';
import { takeOnboardingMark } from '../onboarding/onboardingMark';
import { ResetPassword } from '../logIn/ResetPassword';
import { SignUp } from '../signUp/SignUp';

const mockOpen = jest.fn();
jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: () => mockOpen() }));

const Stack = createStackNavigator();
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/** One screen over a store without epics: the test plays what they would answer. */
const show = (
  Screen: ComponentType<never>,
  answer: () => Answer | Promise<Answer> = () => ({}),
) => {
  const requests = replaceNetwork(answer);
  initServices();
  const actions: StoreAction[] = [];
  const reducer = combineReducers({ app: appReducer, auth: authReducer } as never);
  const store = createStore((state: unknown, action: StoreAction) => {
    if (!action.type.startsWith('@@')) actions.push(action);
    return reducer(state as never, action as never);
  });
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen
              component={Screen as ComponentType}
              initialParams={{ email: "o'neil@example.com" }}
              name="SCREEN"
            />
            <Stack.Screen
              component={LogInPassword as unknown as ComponentType}
              name="LOG_IN_PASSWORD"
            />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>,
  );
  const dispatch = (action: StoreAction) => act(() => void store.dispatch(action));
  const getSent = (type: string) => actions.filter(action => action.type === type);
  return { requests, dispatch, getSent };
};

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const submit = (label: string) => fireEvent(screen.getByLabelText(label), 'submitEditing');
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

describe('e-mail step', () => {
  const SSO = 'ulmara://sso';

  it.each([
    ['a stranger to the scheme', 'other://sso?jwt=j&refreshToken=r'],
    ['another section', 'ulmara://security?jwt=j&refreshToken=r'],
    ['a missing token', `${SSO}?jwt=j`],
    ['an empty token', `${SSO}?jwt=j&refreshToken=`],
    ['a token given twice', `${SSO}?jwt=j&jwt=k&refreshToken=r`],
  ])('a return address with %s signs nobody in', async (_, url) => {
    mockOpen.mockResolvedValue({ type: 'success', url });
    const { getSent } = show(LogInEmail, () => ({ data: { url: 'https://idp' } }));
    type('Email', 'a@b.c');
    press('Next');
    await waitFor(() => expect(getSent('CATCH_API_ERROR')).toHaveLength(1));
    expect(getSent('CATCH_API_ERROR')[0].payload).toMatchObject({
      message: 'SSO login failed. Please try again.',
    });
    expect(getSent('SET_TOKEN')).toEqual([]);
  });

  it.each(['javascript:alert(1)', 'intent://idp', '//idp'])('%s is no sign-in page', async url => {
    mockOpen.mockClear();
    show(LogInEmail, () => ({ data: { url } }));
    type('Email', 'a@b.c');
    press('Next');
    await screen.findByText('Enter your password');
    await expect(openAuthSession(url, SSO)).rejects.toThrow('Not a web address');
    await expect(openInBrowser(url, SSO)).rejects.toThrow('Not a web address');
    expect(mockOpen).not.toHaveBeenCalled();
  });

  it('asks once, also while the sign-in page is open', async () => {
    let close = (_result: unknown) => {};
    mockOpen.mockReturnValue(new Promise(resolve => (close = resolve)));
    const { requests, getSent } = show(LogInEmail, () => ({ data: { url: 'https://idp' } }));
    type('Email', ' a@b.c ');
    submit('Email');
    submit('Email');
    await waitFor(() => expect(mockOpen).toHaveBeenCalled());
    submit('Email');
    expect(requests).toHaveLength(1);
    expect(requests[0].body).toEqual({ email: 'a@b.c', originalUrl: SSO, platform: 'mobile' });
    await act(async () => close({ type: 'success', url: `${SSO}?jwt=j&refreshToken=r%2B` }));
    expect(getSent('SET_TOKEN')[0].payload).toEqual({ token: 'j', refresh: 'r+' });
    expect(getSent('SIGN_IN_SUCCESS')).toHaveLength(1);
  });

  it('goes on to the password without a late answer, which is there for the next press', async () => {
    mockOpen.mockClear();
    mockOpen.mockResolvedValue({ type: 'cancel' });
    let answer = (_answer: Answer) => {};
    const { requests } = show(LogInEmail, () => new Promise(resolve => (answer = resolve)));
    type('Email', 'a@b.c');
    press('Next');
    expect(screen.getByRole('button', { name: 'Next' })).toBeBusy();
    await screen.findByText('Enter your password', {}, { timeout: 10_000 });
    press('Back');
    await act(async () => answer({ data: { url: 'https://idp' } }));
    press('Next');
    await waitFor(() => expect(mockOpen).toHaveBeenCalledTimes(1));
    expect(requests).toHaveLength(1);
  });

  it('an answer for an address that was corrected meanwhile opens nothing', async () => {
    let refuse = () => {};
    const { requests } = show(
      LogInEmail,
      () => new Promise(resolve => (refuse = () => resolve({ status: 404 }))),
    );
    type('Email', 'typo@b.c');
    press('Next');
    await waitFor(() => expect(requests).toHaveLength(1));
    type('Email', 'a@b.c');
    await act(async () => refuse());
    expect(screen.queryByText('Enter your password')).toBeNull();
    press('Next');
    await waitFor(() => expect(requests).toHaveLength(2));
    await act(async () => refuse());
    screen.getByText('Enter your password');
  });
});

describe('sign-up', () => {
  const fill = () => {
    type('Email', 'new@example.com ');
    type('Password', 'abcde1');
  };

  it('one press is one request, and its success leads to the onboarding', () => {
    const { dispatch, getSent } = show(SignUp);
    fill();
    submit('Password');
    submit('Password');
    press('Sign up');
    expect(getSent('SIGN_UP_REQUEST').map(({ payload }) => payload)).toEqual([
      {
        isTermsAccepted: true,
        source: 'ulmara-mobile-app-client',
        email: 'new@example.com',
        lastName: ' ',
        firstName: ' ',
        password: 'abcde1',
        sessionSource: 'MOBILE',
      },
    ]);
    // Also when the user has left the screen meanwhile.
    screen.unmount();
    dispatch(authActionCreators.signUpSuccess());
    expect([takeOnboardingMark(), takeOnboardingMark()]).toEqual([true, false]);
  });

  it('a taken address is sent again only after it was edited', () => {
    const { dispatch, getSent } = show(SignUp);
    const refuse = (message: string) => {
      dispatch(appActionCreators.showErrorMessage(message));
      dispatch(authActionCreators.signUpFailure());
    };
    fill();
    press('Sign up');
    refuse('Email already in use.');
    press('Sign up');
    expect(getSent('SIGN_UP_REQUEST')).toHaveLength(1);

    type('Email', 'newer@example.com');
    // The toast is still there, and must not flag the corrected address.
    dispatch(appActionCreators.dataLoadingStop());
    press('Sign up');
    expect(getSent('SIGN_UP_REQUEST')).toHaveLength(2);
    refuse('Something went wrong');
    press('Sign up');
    expect(getSent('SIGN_UP_REQUEST')).toHaveLength(3);
    refuse('x');
  });

  it('somebody else who signs in meanwhile gets no onboarding', () => {
    const { dispatch } = show(SignUp);
    dispatch(authActionCreators.signUpSuccess());
    expect(takeOnboardingMark()).toBe(false);
  });
});

it('a refused password says why, and is not sent', () => {
  const { getSent } = show(LogInPassword);
  type('Password', 'abcde');
  press('Log in');
  screen.getByText('Your password must be 6-40 characters and contain at least 1 number');
  type('Password', 'abcde1');
  submit('Password');
  submit('Password');
  expect(getSent('SIGN_IN_REQUEST')).toHaveLength(1);
});

it('a reset goes on with the log-in alone once the password was changed', async () => {
  const { requests, dispatch, getSent } = show(ResetPassword);
  press('Continue');
  press('Continue');
  await waitFor(() => screen.getByText("Please enter the code we sent to o'neil@example.com"));
  type('Code', '123456');
  submit('Code');
  await waitFor(() => screen.getByLabelText('New password'));
  type('New password', 'newpass1');
  press('Reset password');
  await waitFor(() => expect(getSent('SIGN_IN_on_new_password_REQUEST')).toHaveLength(1));
  // The log-in is running.
  submit('New password');
  expect(getSent('SIGN_IN_on_new_password_REQUEST')).toHaveLength(1);

  dispatch(authActionCreators.signInFailure());
  press('Reset password');
  expect(getSent('SIGN_IN_on_new_password_REQUEST')).toHaveLength(2);
  expect(requests.map(({ url }) => url.split('/').pop())).toEqual(['request', 'verify', 'change']);
});
