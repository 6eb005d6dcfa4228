// Run in a process of its own, with --expose-gc. The records are required, not imported: loading
// them is what costs.
import { apiKeyResourcesMap } from '../../src/data/registry/apiKeyResources';
import { MARKET_DATA_KEYS } from '../../src/features/quotes/marketDataKeys';
import { COLUMNS } from './columns';
import { printFirstUse } from './firstUse';

const [list, way] = process.argv.slice(2);
/**
 * Any list name but markets selects the columns.
 */
const keys: readonly string[] = list === 'markets' ? MARKET_DATA_KEYS : COLUMNS;

/**
 * The require stands inside the function so that loading the catalogue falls within the measured
 * time. Each key then takes the first entry that has it among its period options.
 */
const findInWholeCatalogue = () => {
  const { availableUlmTableData } =
    require('../../src/data/records/ulmDataRecords') as typeof import('../../src/data/records/ulmDataRecords');
  return keys.map(key =>
    availableUlmTableData.find(({ periodOptions }) =>
      periodOptions.some(({ table }) => table?.resourceKey === key),
    ),
  );
};

const findAsTheApp = () => {
  const { findUlmDataKeyResource } =
    require('../../src/data/records/findUlmDataKeyResource') as typeof import('../../src/data/records/findUlmDataKeyResource');
  return keys.map(key => findUlmDataKeyResource(key));
};

// Both ways start with these registry entries already looked up, so that their cost stays out of
// the comparison.
keys.forEach(key => apiKeyResourcesMap.get(key));
printFirstUse(way === 'whole' ? findInWholeCatalogue : findAsTheApp);
