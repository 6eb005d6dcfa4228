import type { UlmDataKeyResource } from '../engine/keyResources';
import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { apiKeyResourcesMap } from '../registry/apiKeyResources';
import { UlmDataCategory, UlmDataSubCategory } from './categories';
import { getUlmTableDataRecordPeriodOption } from './getUlmTableDataRecordPeriodOption';
import type { UlmDataRecord } from './UlmDataRecord';

/** The value formats of amounts of money. */
export const CURRENCY_FORMATS: readonly string[] = [
  ValueFormatTemplates.currency_1000,
  ValueFormatTemplates.currency,
  ValueFormatTemplates.currency_adj,
  ValueFormatTemplates.currencyMeasure,
  ValueFormatTemplates.currencySignActual,
  ValueFormatTemplates.currencySignThousands,
  ValueFormatTemplates.currencySignMillions,
  ValueFormatTemplates.currencySignBillions,
];

const isStatementAmount = (key: string, records?: readonly UlmDataRecord[]) => {
  // Every other amount is marked in the registry already. Asking for it would build the records
  // on the way to the first screen.
  if (!key.startsWith('f_') && !key.startsWith('fest_')) return false;
  const record = getUlmTableDataRecordPeriodOption(key, records);
  if (!record) return false;
  const { category, subCategory, periodOptions } = record;
  const { valueFormat } = periodOptions[0];
  return (
    (category === UlmDataCategory.FINANCIALS ||
      subCategory === UlmDataSubCategory.FORWARD_ESTIMATES) &&
    valueFormat !== null &&
    CURRENCY_FORMATS.includes(valueFormat)
  );
};

/**
 * What to hand to the data engine for a data key, or null when nothing provides it. Amounts of
 * statements and estimates follow the currency that the user chose.
 */
export const findUlmDataKeyResource = (
  key: string,
  records?: readonly UlmDataRecord[],
): UlmDataKeyResource | null => {
  const resource = apiKeyResourcesMap.get(key);
  return resource
    ? {
        ...resource,
        useCustomCurrency: Boolean(resource.useCustomCurrency) || isStatementAmount(key, records),
      }
    : null;
};
