import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import type { Store } from 'redux';
import { getApp, getAuth, type RootState } from '../../core/store/rootState';
import { AnalyticsService } from '../../services/trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from '../../services/trackers/events';
import { markOnboarding } from '../onboarding/onboardingMark';

/** How the service refuses an address that has an account. */
const EMAIL_IN_USE = 'Email already in use.';

/**
 * Waits for the end of the sign-up that is about to start. Not tied to the screen: the change that
 * ends a sign-up takes the screen away, and the user may have left it before that.
 */
const watchSignUp = (store: Store<RootState>) => {
  const unsubscribe = store.subscribe(() => {
    const { isLoading, isLogged } = getAuth(store.getState());
    if (isLoading) return;
    unsubscribe();
    if (!isLogged) return;
    markOnboarding();
    AnalyticsService.trackEvent(
      Event.USER_ACTIONS,
      EventAction.SIGN_UP_COMPLETE,
      EventActionOrigin.SIGN_UP,
    );
  });
};

/**
 * Tells the sign-up screen that its address is taken, and gives the function to call as a sign-up
 * starts.
 */
export const useSignUpOutcome = (onEmailInUse: () => void) => {
  const store = useStore<RootState>();
  const handleEmailInUse = useRef(onEmailInUse);
  useEffect(() => {
    handleEmailInUse.current = onEmailInUse;
  });

  useEffect(() => {
    // The toast stays in the store for seconds, through many other changes.
    let lastToast = getApp(store.getState()).toast?.t;
    return store.subscribe(() => {
      const { toast } = getApp(store.getState());
      if (!toast || toast.t === lastToast) return;
      lastToast = toast.t;
      if (toast.message === EMAIL_IN_USE) handleEmailInUse.current();
    });
  }, [store]);

  return () => watchSignUp(store);
};
