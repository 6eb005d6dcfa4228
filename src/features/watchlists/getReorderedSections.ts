/** Puts sections into a stored order. What the order does not know comes last. */
export const getReorderedSections = <Section extends { key: string }>(
  sections: Section[],
  order?: readonly string[] | null,
): Section[] => {
  if (!order?.length) return sections;
  const getPlace = ({ key }: Section) => (order.includes(key) ? order.indexOf(key) : order.length);
  return [...sections].sort((a, b) => getPlace(a) - getPlace(b));
};
