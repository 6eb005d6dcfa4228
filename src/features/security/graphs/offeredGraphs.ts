import type { Category } from '../../../core/model/category';
import { GRAPH_GROUPS, GRAPH_TYPES } from '../../../core/model/graphs/graphCatalogue';
import type { GraphGroup, GraphType } from '../../../core/model/graphs/graphKinds';

const GROUPS = Object.keys(GRAPH_GROUPS) as GraphGroup[];

export const getGroupOfType = (type: GraphType) =>
  GROUPS.find(group => GRAPH_GROUPS[group].includes(type));

/** The groups that have something for a category, each with those types alone. */
export const getOfferedGroups = (category?: Category) =>
  GROUPS.map(group => ({
    group,
    types: GRAPH_GROUPS[group].filter(
      type => category && GRAPH_TYPES[type].securityCategories.includes(category),
    ),
  })).filter(({ types }) => types.length > 0);

/** The sub type of a graph that leaves no choice of it. */
export const getSingleSubType = (type: GraphType) => {
  const { subTypes } = GRAPH_TYPES[type];
  return subTypes.length === 1 ? subTypes[0] : undefined;
};
