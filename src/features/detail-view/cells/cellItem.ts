import type { ULX } from '../../../core/model/types';
import type { UlmDataItem } from '../../../data/engine/dataItems';

/** How the value of a cell is to be written. */
export interface FormattingMeta {
  currency?: string;
  /** The column's value format, with amounts of money already in the chosen denomination. */
  formatValue?: string | null;
  /** An `LdeCellType`. Without one the cell is a text. */
  cellFormat?: string;
  category?: string;
}

/** One column of one security: what the engine has for it, and where it stands. */
export interface DetailViewCellItem extends Partial<UlmDataItem> {
  /** The data key. */
  column: string;
  tickerId: ULX;
  /** The key of the section. */
  groupId?: string;
  formattingMeta?: FormattingMeta;
  /** Ticker and column, which screen readers tell before the text. */
  caption?: string;
  /** A placeholder: the value is still to come. */
  isLoading?: true;
}

/** The cells of one column within one section, in the order of the rows. */
export interface DetailViewColumn {
  key: string;
  data: readonly DetailViewCellItem[];
}
