import { useCallback, useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { getApp, getAuth, type RootState } from '../core/app/rootState';
import { AnalyticsService } from '../services/trackers/AnalyticsService';
import { Event, EventAction, EventActionOrigin } from '../services/trackers/events';
import { markOnboarding } from './onboardingMark';

/** How the service refuses an address that has an account. */
const EMAIL_IN_USE = 'Email already in use.';

/**
 * Watches the store while the sign-up screen shows, and gives the function to call as a sign-up
 * starts. A subscription of its own: the change that ends a sign-up takes the screen away before
 * any effect could run.
 */
export const useSignUpOutcome = (onEmailInUse: () => void) => {
  const store = useStore<RootState>();
  const isRunning = useRef(false);
  const handleEmailInUse = useRef(onEmailInUse);
  useEffect(() => {
    handleEmailInUse.current = onEmailInUse;
  });

  useEffect(() => {
    // The toast stays in the store for seconds, through many other changes.
    let lastToast = getApp(store.getState()).toast?.t;
    return store.subscribe(() => {
      const state = store.getState();
      const { toast } = getApp(state);
      if (toast && toast.t !== lastToast) {
        lastToast = toast.t;
        if (toast.message === EMAIL_IN_USE) handleEmailInUse.current();
      }
      const { isLoading, isLogged } = getAuth(state);
      if (!isRunning.current || isLoading) return;
      isRunning.current = false;
      if (isLogged) {
        markOnboarding();
        AnalyticsService.trackEvent(
          Event.USER_ACTIONS,
          EventAction.SIGN_UP_COMPLETE,
          EventActionOrigin.SIGN_UP,
        );
      }
    });
  }, [store]);

  return useCallback(() => {
    isRunning.current = true;
  }, []);
};
