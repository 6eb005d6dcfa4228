import {
  isCurrencyKeyResource,
  isFormulaResource,
  type UlmDataResource,
  type UlmFormulaResource,
} from './keyResources';
import { PREDEFINED_CUSTOM_COLUMN_KEY_DEPENDENCIES_RESOURCES } from './portfolioColumns';
import { PredefinedCustomColumnKey } from './portfolioKeys';

/** Turns a key into its resource. The registry is built with the engine, so it is handed in. */
export type FindResource = (key: string) => UlmDataResource | null | undefined;

/** The resources of columns, each formula with those that it needs itself. */
const expandKeys = (keys: readonly string[], findResource: FindResource): UlmDataResource[] =>
  keys.flatMap(key => {
    const resource = Object.hasOwn(PREDEFINED_CUSTOM_COLUMN_KEY_DEPENDENCIES_RESOURCES, key)
      ? PREDEFINED_CUSTOM_COLUMN_KEY_DEPENDENCIES_RESOURCES[key]
      : findResource(key);
    if (!resource) return [];
    return isFormulaResource(resource)
      ? [resource, ...expandKeys(resource.requiredColumnKeys, findResource)]
      : [resource];
  });

/** Formulas that read other formulas come after them. */
const sortByInputs = (formulas: readonly UlmFormulaResource[]): UlmFormulaResource[] => {
  const byKey = new Map(formulas.map(formula => [formula.key, formula]));
  const sorted = new Set<UlmFormulaResource>();
  const visited = new Set<UlmFormulaResource>();
  const visit = (formula: UlmFormulaResource | undefined) => {
    // Users can write formulas that read each other in a circle.
    if (!formula || visited.has(formula)) return;
    visited.add(formula);
    for (const key of formula.requiredColumnKeys ?? []) visit(byKey.get(key));
    sorted.add(formula);
  };
  formulas.forEach(visit);
  return [...sorted];
};

/**
 * Adds to a request's resources those that its formulas need. What is loaded comes first, then the
 * formulas in the order of their computation, and last the weight, which reads all rows.
 */
export const prepareUlmFormulaResources = (
  resources: readonly UlmDataResource[],
  findResource: FindResource,
): UlmDataResource[] => {
  const byKey = new Map<string, UlmDataResource>();
  const add = (resource: UlmDataResource) => {
    if (!byKey.has(resource.key)) byKey.set(resource.key, resource);
  };
  for (const resource of resources) {
    if (isFormulaResource(resource)) {
      const inputs = expandKeys(resource.requiredColumnKeys ?? [], findResource);
      add({ ...resource, useCustomCurrency: inputs.some(isCurrencyKeyResource) });
      inputs.forEach(add);
    } else add(resource);
  }
  const weight = byKey.get(PredefinedCustomColumnKey.WEIGHT);
  const others = [...byKey.values()].filter(resource => resource !== weight);
  return [
    ...others.filter(resource => !isFormulaResource(resource)),
    ...sortByInputs(others.filter(isFormulaResource)),
    ...(weight ? [weight] : []),
  ];
};
