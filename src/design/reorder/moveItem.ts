/** A copy in which the item at `from` stands at `to`. */
export const moveItem = <Item>(items: readonly Item[], from: number, to: number) => {
  const moved = [...items];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
};
