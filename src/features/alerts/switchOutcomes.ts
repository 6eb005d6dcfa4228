interface Press {
  before: boolean;
  after: boolean;
  call: Promise<unknown>;
}

/**
 * Tells how a switch stands on the service once the call of a press has ended. What a second quick
 * press found is no place to go back to: the call of the first may fail as well.
 */
export const trackSwitchOutcomes = () => {
  const open = new Map<string, Promise<boolean>>();
  return (id: string, { before, after, call }: Press) => {
    const earlier = open.get(id) ?? before;
    const outcome = call.then(
      () => after,
      () => earlier,
    );
    open.set(id, outcome);
    void outcome.then(() => open.get(id) === outcome && open.delete(id));
    return outcome;
  };
};
