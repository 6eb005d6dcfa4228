/*
 * Lets the user pick a workplace and finishes the onboarding. WorkplaceList draws the choices and
 * reports a press; OnboardingWorkplaceComponent keeps the chosen value and, on finish, opens the
 * tabs, hands the name from the route and the workplace to the store, and tracks the event.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { SignUpUserInfoPayload } from '../../core/model/account';
import { SignUpFlowStep } from '../../core/model/appTypes';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { animateLayout } from '../../core/platform/animateLayout';
import { getAuth } from '../../core/store/rootState';
import { useTheme } from '../../design/hooks/useTheme';
import { SelectorRow } from '../../design/selectors/SelectorRow';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from '../../services/trackers/events';
import { authActionCreators } from '../authSlice';
import { FormButton, FormTitle } from '../forms/FormParts';
import { FormScreen } from '../forms/FormScreen';
import { SignUpProgress } from '../signUp/SignUpProgress';
import { WORK_PLACES } from './workPlaces';

interface WorkplaceListProps {
  selectedItem?: string;
  onWorkplaceSelect: (workPlace: string) => void;
}

/**
 * The list fills the space and scrolls by itself, which is why FormScreen is told not to scroll: a
 * list inside a scroll view of the same direction would lose its own scrolling.
 */
const list = { flex: 1, alignSelf: 'stretch' } as const;
const listContent = { paddingHorizontal: 16, gap: 8 };

/**
 * The data is a constant, so FlatList sees no change in it when a row is pressed. Passing
 * selectedItem as extraData is what makes the rows render again and move the mark. Rows are
 * compared and keyed by value, so the values in WORK_PLACES must stay unique.
 */
export const WorkplaceList = ({ selectedItem, onWorkplaceSelect }: WorkplaceListProps) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  return (
    <FlatList
      ListHeaderComponent={<FormTitle>{t('signUp:title_what_work')}</FormTitle>}
      aria-label={t('signUp:title_what_work')}
      contentContainerStyle={listContent}
      data={WORK_PLACES}
      extraData={selectedItem}
      keyExtractor={({ value }) => value}
      renderItem={({ item: { label, value } }) => (
        <SelectorRow
          active={value === selectedItem}
          backgroundColor={colors['primary-backdrop']}
          label={label}
          onPress={() => onWorkplaceSelect(value)}
        />
      )}
      role="radiogroup"
      showsVerticalScrollIndicator={false}
      style={list}
    />
  );
};

interface OnboardingWorkplaceProps {
  navigation: { reset: (state: { index: number; routes: { name: string }[] }) => void };
  route: { params: { userFirstName: string } };
  addUserInfo: (info: SignUpUserInfoPayload) => void;
  isLoading: boolean;
}

/** Last step of the sign-up. Leaves at once, and saves in the background. */
export const OnboardingWorkplaceComponent = ({
  navigation,
  route,
  addUserInfo,
  isLoading,
}: OnboardingWorkplaceProps) => {
  const { t } = useTranslation();
  // Undefined until a row is pressed: no row is active then, and the button stays disabled.
  const [workPlace, setWorkPlace] = useState<string>();

  const onFinishPress = () => {
    // Also narrows the type, so that addUserInfo gets a string.
    if (!workPlace) return;
    // Replaces the whole history with the tabs, so going back does not lead into the onboarding
    // again. The lines below still work once the screen is gone, as they use only props and state
    // already read.
    navigation.reset({ index: 0, routes: [{ name: HomeTabsStackRoutes.Tabs }] });
    addUserInfo({ firstName: route.params.userFirstName, workPlace });
    AnalyticsService.trackEvent(
      Event.USER_ACTIONS,
      EventAction.ONBOARDING_SET_WORKPLACE,
      EventActionOrigin.SIGN_UP,
    );
  };

  return (
    <>
      <SignUpProgress step={SignUpFlowStep.UserWorkplace} />
      <FormScreen
        footer={
          <FormButton disabled={!workPlace} loading={isLoading} onPress={onFinishPress}>
            {t('signUp:btn_label_finish')}
          </FormButton>
        }
        isScrollable={false}
      >
        <WorkplaceList
          onWorkplaceSelect={value => {
            animateLayout();
            setWorkPlace(value);
          }}
          selectedItem={workPlace}
        />
      </FormScreen>
    </>
  );
};

/**
 * Memoized: the same object comes back until the auth state changes, so other updates of the store
 * do not render the screen again.
 */
const getViewModel = createSelector([getAuth], ({ isLoading }) => ({ isLoading }));

export const OnboardingWorkplace = connect(getViewModel, {
  addUserInfo: authActionCreators.signUpUserInfoRequest,
})(OnboardingWorkplaceComponent);
