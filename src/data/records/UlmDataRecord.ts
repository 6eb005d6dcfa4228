import type { Category } from '../../core/model/category';
import type { LdeAlignment } from '../../core/model/dataModel';
import type { ValueOf } from '../../core/model/types';
import type { KeyRequestPeriod, KeyRequestRelativePeriod } from '../engine/keyRequests';
import type { ValueFormatTemplates } from '../keys/ValueFormatTemplates';
import type { UlmDataCategory, UlmDataSubCategory } from './categories';
import type { AxisGroupCategory, GraphType } from './graphTypes';
import type { PeriodOptionsPeriodReturn } from './market/returnPeriods';
import type { PeriodLabelPair } from './periodLabels';
import type { LdeCellType, UlmDataTableWidth } from './tableCells';

/** A sample text, such as "8.88". */
export type ValueFormat = ValueOf<typeof ValueFormatTemplates>;

export interface UlmDataRecordLabels {
  readonly label: string;
  /** For narrow places. */
  readonly shortLabel?: string;
  /** Title of a chart's axis. */
  readonly yLabel?: string;
  /** Further words that a search matches. */
  readonly searchKeywords?: readonly string[];
  readonly description?: string;
}

/** How a table column shows a value. */
export interface UlmDataTableOption {
  /** The data key that a cell loads. */
  readonly resourceKey: string;
  readonly cellType: LdeCellType;
  readonly width?: UlmDataTableWidth;
  readonly alignment?: LdeAlignment;
  /** Coloured by the value's sign. */
  readonly isTextColored?: boolean;
}

/** How a chart shows a value. */
export interface UlmDataGraphOption {
  readonly type: GraphType;
  readonly command: string;
  /** Series of one group share an axis. */
  readonly axisGroupCategory: AxisGroupCategory;
  readonly key?: string;
  readonly financialPeriodType?: KeyRequestPeriod;
  readonly financialForwardPeriod?: Exclude<KeyRequestRelativePeriod, 'all'>;
  /** The length of a computed series: a count of periods, or the name of a period. */
  readonly periods?: number | string;
  readonly periodReturn?: PeriodOptionsPeriodReturn;
  /** The live data key of the same metric. */
  readonly liveResourceKey?: string;
  readonly mnemonic?: string;
}

/** One variant of a record: a period, a statistic, a length. */
export interface UlmDataRecordPeriodOption {
  /** The vendor's number of the value. */
  readonly dataItemId?: number;
  readonly periodLabels: PeriodLabelPair | null;
  /** A sample text of `ValueFormatTemplates`; null where the cell type decides alone. */
  readonly valueFormat: string | null;
  readonly table: UlmDataTableOption | null;
  readonly graph?: UlmDataGraphOption | null;
}

/** One data item that can be a table column or a chart series. */
export interface UlmDataRecord {
  readonly favoriteId: string;
  readonly category: UlmDataCategory;
  readonly subCategory?: UlmDataSubCategory;
  readonly availableAssetCategories: readonly Category[];
  readonly isPopular?: boolean;
  readonly labels: UlmDataRecordLabels;
  readonly periodOptions: readonly UlmDataRecordPeriodOption[];
}

/** A variant that stands for itself, with what it needs of its record. */
export type UlmDataFlatPeriodOption = UlmDataRecordPeriodOption &
  Pick<UlmDataRecord, 'labels' | 'availableAssetCategories'>;
