let isDue = false;

/**
 * A sign-up ends with its screen gone, so the screen leaves this mark: the signed-in stack that
 * takes its place starts with the onboarding.
 */
export const markOnboarding = () => {
  isDue = true;
};

/** Whether the onboarding is due. Asked once: the mark is gone afterwards. */
export const takeOnboardingMark = () => {
  const wasDue = isDue;
  isDue = false;
  return wasDue;
};
