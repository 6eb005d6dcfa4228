import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import {
  type UserAction,
  userActionCreators,
  userReducer,
  type UserState,
} from '../../../auth/userSlice';
import type { UserProfile } from '../../../core/model/account';
import { type AppSliceState, initialState } from '../../../core/store/appSlice';
import type { StoreAction } from '../../../core/store/createAction';
import { IconButton } from '../../../design/button/IconButton';
import { ButtonTheme } from '../../../design/button/buttonStyles';
import { Icon } from '../../../design/icon/Icon';
import { DEFAULT_THEME } from '../../../design/theme/themes';
import { showScreen } from '../testing/testScreen';
import { EditPassword } from './EditPassword';
import { EditProfile } from './EditProfile';

const robin = {
  firstName: 'Robin',
  lastName: ' ',
  email: 'robin@example.com',
  authenticationType: 'email_password',
};

/** One form over a store without epics, and the actions that it sends. */
const show = (Form: ComponentType, userProfile?: UserProfile, isPasswordUpdated = false) => {
  const actions: StoreAction[] = [];
  const store = createStore(
    (state: { user: UserState; app: AppSliceState } | undefined, action: StoreAction) => {
      if (!action.type.startsWith('@@')) actions.push(action);
      return { user: userReducer(state?.user, action as UserAction), app: initialState };
    },
    { user: { userProfile, isPasswordUpdated }, app: initialState },
  );
  showScreen(
    <Provider store={store}>
      <Form />
    </Provider>,
  );
  return { store, getSent: () => actions.map(({ payload }) => payload) };
};

const field = (label: string) => screen.getByLabelText(label);
const type = (texts: Record<string, string>) =>
  Object.entries(texts).forEach(([label, text]) => fireEvent.changeText(field(label), text));
const save = () => fireEvent.press(screen.getByLabelText('Save'));
const isSaveInBrandColor = () =>
  screen.UNSAFE_getByType(IconButton).props.theme === ButtonTheme.TextOnlyBrand;

describe('the profile', () => {
  it.each<[string, UserProfile, Record<string, string>, unknown[]]>([
    [
      'sends what was changed alone',
      { workPlace: 'press' },
      { 'First name': 'Rob ' },
      [{ firstName: 'Rob ' }],
    ],
    [
      'sends a new address without its blanks',
      {},
      { Email: ' rob@example.com ' },
      [{ email: 'rob@example.com', newEmail: 'rob@example.com' }],
    ],
    ['takes a blank behind the address for no change', {}, { Email: 'robin@example.com ' }, []],
    [
      'is unchanged without names and address',
      { firstName: undefined, lastName: undefined, email: undefined },
      {},
      [],
    ],
  ])('%s', (_, stored, texts, sent) => {
    const { getSent } = show(EditProfile, { ...robin, ...stored });
    type(texts);
    expect(isSaveInBrandColor()).toBe(sent.length > 0);
    save();
    expect(getSent()).toEqual(sent);
  });

  it('keeps what is typed until it is saved, and follows the service in all else', () => {
    const { store, getSent } = show(EditProfile, robin);
    const load = (profile: UserProfile) =>
      act(() => void store.dispatch(userActionCreators.getUserProfileSuccess(profile)));
    const getNames = () => ['First name', 'Last name'].map(label => field(label).props.value);
    type({ 'Last name': 'Hood' });
    load({ ...robin, firstName: 'Marian', lastName: 'Other' });
    expect(getNames()).toEqual(['Marian', 'Hood']);
    save();
    expect(getSent().at(-1)).toEqual({ lastName: 'Hood' });
    load({ ...robin, lastName: 'Hood' });
    load({ ...robin, lastName: 'Locksley' });
    expect(getNames()).toEqual(['Robin', 'Locksley']);
    expect(isSaveInBrandColor()).toBe(false);
  });

  it('is read-only until it is loaded, and then neither empty nor changed', () => {
    const { store } = show(EditProfile);
    expect(field('Email').props.editable).toBe(false);
    expect(screen.queryByLabelText('Save')).toBeNull();
    act(() => void store.dispatch(userActionCreators.getUserProfileSuccess(robin)));
    expect(field('Email').props).toMatchObject({ editable: true, value: robin.email });
    expect(isSaveInBrandColor()).toBe(false);
  });
});

describe('the password', () => {
  const { colors } = DEFAULT_THEME;
  const [dim, met, not] = [
    colors['text-dim'],
    colors['market-color-open-up'],
    colors['market-color-closed-down'],
  ];

  it.each([
    ['', '', [dim, dim, dim, dim], false],
    ['abc', '', [not, met, not, dim], false],
    ['abcde1', 'abcde2', [met, met, met, not], false],
    ['abcde1', 'abcde1', [met, met, met, met], true],
  ])('judges "%s" and "%s", also on a visit after a change', (New, Verify, dots, isPossible) => {
    const { getSent } = show(EditPassword, robin, true);
    type({ Current: 'old123', New, Verify });
    const icons = screen.UNSAFE_getAllByType(Icon).map(({ props }) => props);
    expect(icons.filter(({ icon }) => icon === 'faSolidCircle').map(({ color }) => color)).toEqual(
      dots,
    );
    expect(screen.queryAllByLabelText(/, met$/)).toHaveLength(
      dots.filter(dot => dot === met).length,
    );
    expect(screen.queryAllByLabelText(/, not met$/)).toHaveLength(
      dots.filter(dot => dot === not).length,
    );
    expect(isSaveInBrandColor()).toBe(isPossible);
    save();
    expect(getSent()).toEqual(isPossible ? [{ password: 'old123', newPassword: New }] : []);
  });
});
