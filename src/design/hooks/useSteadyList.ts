import { useState } from 'react';

type IsSame<Item> = (a: Item, b: Item) => boolean;

const hasSameItems = <Item>(a: readonly Item[], b: readonly Item[], isSame: IsSame<Item>) =>
  a === b || (a.length === b.length && a.every((item, index) => isSame(item, b[index])));

/** The same list for as long as it holds the same items in the same order. */
export const useSteadyList = <Item>(list: readonly Item[], isSame: IsSame<Item> = Object.is) => {
  const [steady, setSteady] = useState(list);
  if (hasSameItems(steady, list, isSame)) return steady;
  setSteady(list);
  return list;
};
