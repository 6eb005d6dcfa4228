import type { ValueOf } from './types';

/*
 * Words of the service's data model. They travel as they stand: letters and case are part of the
 * contract with the service.
 */

/** The kind of a watchlist group: its own rows in sections, or the values of one column. */
export const TableGroupType = {
  TICKERS_LIST: 'tickersList',
  COLUMN: 'column',
} as const;
export type TableGroupType = ValueOf<typeof TableGroupType>;

/** The kind of a view column, set on the resources of custom columns. */
export const ViewColumnType = {
  API_COLUMN: 'api-column',
  SIMPLE_TEXT_COLUMN: 'simple-text-column',
  EXTENDED_TEXT_COLUMN: 'extended-text-column',
  SIMPLE_NUMBER_COLUMN: 'simple-number-column',
  ISO_DATE_COLUMN: 'iso-date-column',
  FORMULA_COLUMN: 'formula-column',
  DROPDOWN_COLUMN: 'dropdown-column',
} as const;
export type ViewColumnType = ValueOf<typeof ViewColumnType>;

/** The kind of value that a custom column holds. */
export const CustomValueType = {
  NUMBER: 'NUMBER',
  STRING: 'STRING',
  DATE: 'DATE',
} as const;
export type CustomValueType = ValueOf<typeof CustomValueType>;

/** Where a custom column is defined: for one watchlist, or for all tables of the user. */
export const ICustomColumnScope = {
  WATCHLIST: 'WATCHLIST',
  GLOBAL: 'GLOBAL',
} as const;
export type ICustomColumnScope = ValueOf<typeof ICustomColumnScope>;

/** How a table cell places its content. "None" means no side margins, else the same place. */
export const LdeAlignment = {
  LEFT: 'left',
  CENTER: 'center',
  RIGHT: 'right',
  LEFT_NO_PADDING: 'leftNone',
  CENTER_NO_PADDING: 'centerNone',
  RIGHT_NO_PADDING: 'rightNone',
} as const;
export type LdeAlignment = ValueOf<typeof LdeAlignment>;

export const OwnershipType = {
  NONE: 'none',
  FOLLOWER: 'follower',
  OWNER: 'owner',
} as const;
export type OwnershipType = ValueOf<typeof OwnershipType>;

export const RestrictionType = {
  NONE: 'none',
  UNPUBLISHED: 'unpublished',
  RESTRICTED: 'restricted',
  DELETED: 'deleted',
} as const;
export type RestrictionType = ValueOf<typeof RestrictionType>;

export const FollowSourceType = {
  NONE: 'none',
  COMMUNITY: 'community',
  EMAIL: 'email',
  LINK: 'link',
} as const;
export type FollowSourceType = ValueOf<typeof FollowSourceType>;

/** Rights on something shared. A bit set, so each number also names its member. */
export enum PermissionsEnum {
  DENIED = 0,
  READ = 1,
  WRITE = 2,
  DELETE = 4,
  ALL = 7,
}

export const Sort = {
  ASC: 'asc',
  DESC: 'desc',
} as const;
export type Sort = ValueOf<typeof Sort>;

export const MyDashboardWidgetType = {
  TABLE: 'table',
  NEWS: 'news',
  CHART: 'chart',
  SCATTER_PLOT: 'scatter-plot',
  ADD_ITEM: 'add-item',
} as const;
export type MyDashboardWidgetType = ValueOf<typeof MyDashboardWidgetType>;

export const MyDashboardChartType = {
  G: 'g',
  GM: 'gm',
  GIP: 'gip',
} as const;
export type MyDashboardChartType = ValueOf<typeof MyDashboardChartType>;

export const TableSummaryType = {
  NONE: 'No Summary',
  COUNT: 'Count',
  SUM: 'Sum',
  AVERAGE: 'Average',
  MEDIAN: 'Median',
  MAX: 'Maximum',
  MIN: 'Minimum',
  PCT5: '5th Percentile',
  PCT10: '10th Percentile',
  PCT25: '25th Percentile',
  PCT75: '75th Percentile',
  PCT90: '90th Percentile',
  PCT95: '95th Percentile',
  RANGE: 'Range',
  WAS: 'Weight Adjusted Sum',
  WAA: 'Weight Adjusted Average',
  WA: 'Weighted Average',
  MARKET_CAP_WEIGHTED: 'Market Cap Weighted Average',
} as const;
export type TableSummaryType = ValueOf<typeof TableSummaryType>;

export const GroupDataOperator = {
  AND: 'and',
  OR: 'or',
} as const;
export type GroupDataOperator = ValueOf<typeof GroupDataOperator>;

export const DataFilterOperator = {
  AND: 'and',
  OR: 'or',
  EQUAL: 'equal',
  NOT_EQUAL: 'not equal',
  GREATER: 'greater',
  LESS: 'less',
  GREATER_OR_EQUAL: 'greater or equal',
  LESS_OR_EQUAL: 'less or equal',
  EMPTY: 'empty',
  NOT_EMPTY: 'not empty',
  CONTAINS: 'contains',
  NOT_CONTAIN: 'not contain',
  START_WITH: 'start with',
  END_WITH: 'end with',
} as const;
export type DataFilterOperator = ValueOf<typeof DataFilterOperator>;

export const ChartGridType = {
  DEFAULT: 'default',
  X_AXIS: 'x',
  Y_AXIS: 'y',
} as const;
export type ChartGridType = ValueOf<typeof ChartGridType>;

export const CommunityLookupType = {
  TABLE_TEMPLATE: 'table_template',
  WATCHLIST: 'watchlist',
  CHART_TEMPLATE: 'chart_template',
} as const;
export type CommunityLookupType = ValueOf<typeof CommunityLookupType>;

export const CommunityLookupOrderByEnum = {
  TITLE: 'title',
} as const;
export type CommunityLookupOrderByEnum = ValueOf<typeof CommunityLookupOrderByEnum>;

export const CommunityLookupOrderByDirectionEnum = {
  ASC: 'ASC',
  DESC: 'DESC',
} as const;
export type CommunityLookupOrderByDirectionEnum = ValueOf<
  typeof CommunityLookupOrderByDirectionEnum
>;

export const InboxEntityType = {
  WATCHLIST: 'watchlist',
} as const;
export type InboxEntityType = ValueOf<typeof InboxEntityType>;

export const SharedEntityTokenPrefix = {
  EMAIL: 'email',
  LINK: 'link',
} as const;
export type SharedEntityTokenPrefix = ValueOf<typeof SharedEntityTokenPrefix>;

export const ShareOptions = {
  EMAIL: 'email',
  COMMUNITY: 'community',
  LINK: 'link',
} as const;
export type ShareOptions = ValueOf<typeof ShareOptions>;

export const GroupClassifier = {
  A: 'A',
  B: 'B',
  C: 'C',
  D: 'D',
  E: 'E',
  F: 'F',
  G: 'G',
} as const;
export type GroupClassifier = ValueOf<typeof GroupClassifier>;

export const GroupWidgetSourceType = {
  ULXs: 'ULXs',
  WATCHLIST: 'watchlist',
} as const;
export type GroupWidgetSourceType = ValueOf<typeof GroupWidgetSourceType>;

export const MYDSelectionType = {
  SINGLE: 'SINGLE',
  MULTIPLE: 'MULTIPLE',
} as const;
export type MYDSelectionType = ValueOf<typeof MYDSelectionType>;
