import { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import { AxisGroupCategory } from './graphTypes';
import type { ValueFormat } from './UlmDataRecord';

/** How the values of a figure are written, and with which others they share a chart's axis. */
export interface Unit {
  readonly valueFormat: ValueFormat;
  readonly axisGroupCategory: AxisGroupCategory;
}

export const unit = (valueFormat: ValueFormat, axisGroupCategory: AxisGroupCategory): Unit => ({
  valueFormat,
  axisGroupCategory,
});

export const AMOUNT = unit(ValueFormatTemplates.currency, AxisGroupCategory.FINANCIALS);
export const PER_SHARE = unit(ValueFormatTemplates.price2D, AxisGroupCategory.PRICE);
export const PERCENT = unit(ValueFormatTemplates.percentage2D, AxisGroupCategory.YIELDS);
