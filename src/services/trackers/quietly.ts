/** Trackers are guests in the app: what fails in them must never reach who called. */
export const quietly = async (work: () => unknown): Promise<void> => {
  try {
    await work();
  } catch {
    // Nobody to tell.
  }
};
