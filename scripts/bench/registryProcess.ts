// Run in a process of its own, with --expose-gc: the registry as a fresh app meets it.
import { apiKeyResources, apiKeyResourcesMap } from '../../src/data/registry/apiKeyResources';
import { screenKeys } from '../../src/data/registry/testing/screenKeys';

const keys = Object.values(screenKeys).flat();
const measure =
  process.argv[2] === 'all' ? apiKeyResources : () => keys.map(key => apiKeyResourcesMap.get(key));

const readHeap = () => {
  globalThis.gc?.();
  return process.memoryUsage().heapUsed;
};

const heap = readHeap();
const start = performance.now();
const resources = measure();
const milliseconds = performance.now() - start;
const megabytes = (readHeap() - heap) / 2 ** 20;
// Read last, so that the collector leaves them alone until here.
console.log(JSON.stringify({ milliseconds, megabytes, count: resources.length }));
