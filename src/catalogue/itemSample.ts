import type { Size } from '../design/tokens/sizes';
import { BOOLEAN, SIZE } from './stories';

/* What the stories of the rows that can be selected share. */

export const SAMPLE_ITEM = { value: '0', label: 'Sample Label' };

export interface ItemArgs {
  size: Size;
  isSelected: boolean;
}
export const ITEM_ARGS: ItemArgs = { size: 'M', isSelected: false };
export const ITEM_ARG_TYPES = { size: SIZE, isSelected: BOOLEAN };
