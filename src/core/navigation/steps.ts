/*
 * A navigator takes up a path only when it renders: of two steps in one turn the first would be
 * lost. So the first step of a turn is taken at once, and each further one in a turn of its own.
 */

type Step = () => void;

const waitingSteps: Step[] = [];
let isTurnTaken = false;
/** Where the waiting steps go at the end of this turn, when its own step was held back. */
let setAside: Step[] | undefined;

const endTurn = () => {
  isTurnTaken = false;
  setAside?.push(...waitingSteps.splice(0));
  setAside = undefined;
  const next = waitingSteps.shift();
  if (next) takeStep(next);
};

const takeTurn = () => {
  isTurnTaken = true;
  setTimeout(endTurn);
};

export const takeStep = (step: Step) => {
  if (isTurnTaken) {
    waitingSteps.push(step);
    return;
  }
  takeTurn();
  step();
};

/** Puts a step before those that wait already. */
export const takeNextStep = (step: Step) => waitingSteps.unshift(step);

/**
 * Takes the steps that follow the present one out of the queue, which is then free for others.
 * Returns the function that lets them go on, from the next turn; uncalled, they are forgotten.
 */
export const holdFollowingSteps = () => {
  const held: Step[] = [];
  if (isTurnTaken) setAside = held;
  return () => {
    waitingSteps.unshift(...held);
    if (!isTurnTaken) takeTurn();
  };
};
