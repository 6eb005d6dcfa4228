// Run in a process of its own, with --expose-gc: the registry as a fresh app meets it.
import { apiKeyResources, apiKeyResourcesMap } from '../../src/data/registry/apiKeyResources';
import { screenKeys } from '../../src/data/registry/testing/screenKeys';
import { printFirstUse } from './firstUse';

const keys = Object.values(screenKeys).flat();
const measure =
  process.argv[2] === 'all' ? apiKeyResources : () => keys.map(key => apiKeyResourcesMap.get(key));

printFirstUse(measure);
