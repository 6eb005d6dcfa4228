/** The sign-up itself, the name and the workplace. */
export const TOTAL_SIGN_UP_STEPS = 3;
