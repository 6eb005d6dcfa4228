import * as StoreReview from 'expo-store-review';
import { openLink } from '../core/platform/openLink';
import { showAlert } from '../core/platform/showAlert';
import { URL } from '../core/platform/urls';
import i18n from '../core/texts';
import { AnalyticsService } from '../services/trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from '../services/trackers/events';

/** How many securities a user has opened when we ask. */
const THRESHOLDS = [10, 50];

export const buildFeedbackFormUrl = (userId: string) => {
  const separator = URL.feedbackForm.includes('?') ? '&' : '?';
  return `${URL.feedbackForm}${separator}UserId=${encodeURIComponent(userId)}`;
};

const track = (action: EventAction) =>
  AnalyticsService.trackEvent(Event.USER_ACTIONS, action, EventActionOrigin.ASK_FOR_REVIEW);

/** Of a user whose profile may come after the question. */
type GetUserId = () => string;

const askForFeedback = (getUserId: GetUserId) =>
  showAlert(i18n.t('askUser:ask_feedback_modal_title'), '', [
    {
      text: i18n.t('common:no'),
      onPress: () => track(EventAction.NO_WITHOUT_FEEDBACK),
    },
    {
      text: i18n.t('common:yes'),
      onPress: () => void openLink(buildFeedbackFormUrl(getUserId())),
    },
  ]);

const requestReview = async () => {
  try {
    await StoreReview.requestReview();
    track(EventAction.YES_REVIEW);
  } catch {
    // The store would not ask. Nobody is asked twice for that.
  }
};

export const askForReview = (getUserId: GetUserId) =>
  showAlert(i18n.t('askUser:ask_modal_title'), '', [
    { text: i18n.t('common:no'), onPress: () => askForFeedback(getUserId) },
    { text: i18n.t('common:yes'), onPress: () => void requestReview() },
  ]);

/** Asks when a threshold is newly reached. Gives the threshold at which the user was asked last. */
export const checkToRequestReview = (
  count: number | undefined,
  askedAt: number,
  getUserId: GetUserId,
): number => {
  const reached = THRESHOLDS.find(threshold => (count ?? 0) >= threshold && askedAt < threshold);
  if (reached === undefined) return askedAt;
  askForReview(getUserId);
  return reached;
};
