// No screen uses this yet.
// Builds the whole catalogue on import, as ulmDataRecords.ts does.
import type { Category } from '../../core/model/category';
import type { KeyRequestPeriod } from '../engine/keyRequests';
import type { UlmDataGraphOption, UlmDataRecord } from './UlmDataRecord';
import { availableUlmGraphData } from './ulmDataRecords';

const findByGraph = (matches: (graph: UlmDataGraphOption) => boolean): UlmDataRecord | null =>
  availableUlmGraphData.find(({ periodOptions }) =>
    periodOptions.some(({ graph }) => graph && matches(graph)),
  ) ?? null;

/** The first record that charts a data key, with all its series. */
export const getUlmGraphDataRecord = (key: string) => findByGraph(graph => graph.key === key);

export const getUlmGraphDataRecordByKeyAndCommand = (key: string, command: string) =>
  findByGraph(graph => graph.key === key && graph.command === command);

/** The series of this period, else the first of the mnemonic's record. */
export const getUlmDataGraphOptionByMnemonicAndPeriod = (
  mnemonic: string,
  financialPeriodType: KeyRequestPeriod,
): UlmDataGraphOption | null => {
  const record = findByGraph(graph => graph.mnemonic === mnemonic);
  const graphs = record?.periodOptions.map(({ graph }) => graph) ?? [];
  return (
    graphs.find(graph => graph?.financialPeriodType === financialPeriodType) ?? graphs[0] ?? null
  );
};

/** The first record that charts a data key, with only the series that do. */
export const getUlmGraphDataByPeriodOption = (key: string): UlmDataRecord | null => {
  const record = getUlmGraphDataRecord(key);
  return (
    record && {
      ...record,
      periodOptions: record.periodOptions.filter(({ graph }) => graph?.key === key),
    }
  );
};

export const getUlmGraphDataByCategory = (category: Category): UlmDataRecord[] =>
  availableUlmGraphData.filter(({ availableAssetCategories }) =>
    availableAssetCategories.includes(category),
  );
