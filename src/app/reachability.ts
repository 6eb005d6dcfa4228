/** Phones know by themselves whether the internet can be reached. */
export const configureReachability = () => {};
