/** Phones keep the tokens as long as the rest of what they remember. */
export const isSignedIn = async (stored: boolean) => stored;
