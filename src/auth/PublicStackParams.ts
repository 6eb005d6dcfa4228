/** What the signed-out screens hand each other. */
export type PublicStackParams = {
  START: undefined;
  LOG_IN_EMAIL: undefined;
  LOG_IN_PASSWORD: { email: string };
  SIGN_UP: undefined;
  RESET_PASSWORD: { email: string };
  COMPONENT_CATALOGUE: undefined;
};
