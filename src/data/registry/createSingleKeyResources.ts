import type { KeyHandlerType } from '../engine/keyHandlerTypes';
import { createUlmDataKeyResource, type KeyResourceLoader } from '../engine/keyResources';

/** One resource for each key, which asks the service for that very key. */
export const createSingleKeyResources = (
  handlerType: KeyHandlerType,
  keys: readonly string[],
  options?: KeyResourceLoader['options'],
  useCustomCurrency = false,
) =>
  keys.map(key =>
    createUlmDataKeyResource({
      key,
      loader: { handlerType, data: [{ key }], options, useCustomCurrency },
    }),
  );
