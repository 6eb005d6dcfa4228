import { ValueFormatTemplates } from '../../../data/keys/ValueFormatTemplates';
import { CURRENCY_FORMATS } from '../../../data/records/findUlmDataKeyResource';
import { LdeCellType } from '../../../data/records/tableCells';
import { ValueUnitCurrencyFactorType } from '../catalogue/ValueUnitCurrencyFactorType';

/** The cell types whose value is shown as it is, from the left. */
export const stringValueTypes: readonly string[] = [
  LdeCellType.SIMPLE_TEXT_CELL,
  LdeCellType.DEFAULT_LABEL_CELL,
  LdeCellType.TEXT_BLOCK_CELL,
  LdeCellType.STRING_DEFAULT_CELL,
  LdeCellType.VALUE_LABEL_CELL,
  LdeCellType.EXTENDED_TEXT_CELL,
  LdeCellType.REPORT_DATE_CELL,
];

export const isTextCell = (cellType: string = LdeCellType.STRING_DEFAULT_CELL) =>
  stringValueTypes.includes(cellType);

/** Whether a value format is one of money in millions or billions. */
export const isCurrencyMeasure = (valueFormat?: string | null) =>
  valueFormat === ValueFormatTemplates.currencyMeasureMillions ||
  valueFormat === ValueFormatTemplates.currencyMeasureBillions;

/** Puts a format of money into the chosen denomination. Any other stays as it is. */
export const checkCurrencyDenominationFormat = (
  valueFormat?: string | null,
  denomination?: string,
) => {
  if (!valueFormat || !denomination || !CURRENCY_FORMATS.includes(valueFormat)) return valueFormat;
  return denomination === ValueUnitCurrencyFactorType.BILLIONS
    ? ValueFormatTemplates.currencyMeasureBillions
    : ValueFormatTemplates.currencyMeasureMillions;
};
