// Run in a process of its own, with --jitless.
import { measureBatches } from './liveBatches';

void measureBatches([300]).then(([all]) => console.log(JSON.stringify(all)));
