import { useState } from 'react';

const hasSameItems = <Item>(a: readonly Item[], b: readonly Item[]) =>
  a === b || (a.length === b.length && a.every((item, index) => item === b[index]));

/** The same list for as long as it holds the same items in the same order. */
export const useSteadyList = <Item>(list: readonly Item[]) => {
  const [steady, setSteady] = useState(list);
  if (hasSameItems(steady, list)) return steady;
  setSteady(list);
  return list;
};
