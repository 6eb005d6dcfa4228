import { useTranslation } from 'react-i18next';
import type { SignUpFlowStep } from '../../core/model/appTypes';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { ProgressBar } from '../../design/loaders/ProgressBar';
import { TOTAL_SIGN_UP_STEPS } from './signUpSteps';

/** Tells how far the sign-up has come, in the header and as a bar below it. */
export const SignUpProgress = ({ step }: { step: SignUpFlowStep }) => {
  const { t } = useTranslation();
  const title = t('common:sign_up_header_title', { step, total: TOTAL_SIGN_UP_STEPS });
  useScreenHeader({ theme: 'Primary', title });
  return <ProgressBar currentProgress={step} label={title} total={TOTAL_SIGN_UP_STEPS} />;
};
