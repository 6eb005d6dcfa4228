/*
 * Asks for the first name and hands it to the workplace step as a route parameter. Nothing is
 * saved here: OnboardingWorkplace sends the name together with the workplace. OnboardingName holds
 * the text and decides when to go on, while UserNameContent only draws the field.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { SignUpFlowStep } from '../../core/model/appTypes';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { FormInput } from '../../design/input/FormInput';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from '../../services/trackers/events';
import { FormButton, FormTitle } from '../forms/FormParts';
import { FormScreen } from '../forms/FormScreen';
import { SignUpProgress } from '../signUp/SignUpProgress';

interface UserNameContentProps {
  firstName: string;
  onFirstNameChange: (firstName: string) => void;
  onNextPress: () => void;
}

/**
 * Keeps no state of its own: the text comes in as firstName and each edit goes out through
 * onFirstNameChange, so the parent must feed the new value back for it to appear.
 */
export const UserNameContent = ({
  firstName,
  onFirstNameChange,
  onNextPress,
}: UserNameContentProps) => {
  const { t } = useTranslation();
  return (
    <>
      <FormTitle>{t('signUp:title_what_name')}</FormTitle>
      <FormInput
        // Without it the empty field would start with a check.
        error=""
        inputProps={{
          autoCapitalize: 'words',
          autoComplete: 'username',
          autoCorrect: false,
          autoFocus: true,
          onChangeText: onFirstNameChange,
          onSubmitEditing: onNextPress,
          placeholder: t('signUp:first_name.placeholder'),
          textContentType: 'givenName',
          value: firstName,
        }}
        label={t('signUp:first_name.label')}
      />
    </>
  );
};

/**
 * Narrowed to the one call made here, with the parameter that the next screen reads as
 * route.params.userFirstName. Both must keep the same name.
 */
interface OnboardingNavigation {
  navigate: (route: string, params: { userFirstName: string }) => void;
}

/** Second step of the sign-up. */
export const OnboardingName = () => {
  const { t } = useTranslation();
  const navigation = useNavigation<OnboardingNavigation>();
  const [firstName, setFirstName] = useState('');

  const onNextPress = () => {
    Keyboard.dismiss();
    // The submit key of the keyboard leads here as well, and is not held back by the disabled
    // button. With an empty name only the keyboard closes, and no event is tracked.
    if (!firstName) return;
    navigation.navigate(HomeTabsStackRoutes.OnboardingWorkplace, { userFirstName: firstName });
    AnalyticsService.trackEvent(
      Event.USER_ACTIONS,
      EventAction.ONBOARDING_SET_NAME,
      EventActionOrigin.SIGN_UP,
    );
  };

  return (
    <>
      <SignUpProgress step={SignUpFlowStep.UserFirstName} />
      <FormScreen
        footer={
          <FormButton disabled={!firstName} onPress={onNextPress}>
            {t('signUp:btn_label_next')}
          </FormButton>
        }
      >
        <UserNameContent
          firstName={firstName}
          onFirstNameChange={setFirstName}
          onNextPress={onNextPress}
        />
      </FormScreen>
    </>
  );
};
