/*
 * Declares the catalogue record of the historical price chart as a plain object, without the
 * record builder that neighbouring files use, so its id, categories, labels and popularity are all
 * set here.
 */
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import {
  ALL_CATEGORIES_LIST,
  UlmDataSubCategory as SubCategory,
  UlmDataCategory,
} from '../categories';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import { onlyChart } from '../recordBuilders';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

/**
 * The options come from onlyChart, which is given a format, graph type, command and axis but no
 * column key or cell type, the reverse of onlyColumn in the range records.
 */
export const priceGraphDataRecords: readonly UlmDataRecord[] = [
  {
    favoriteId: Id.HISTORICAL_PRICE_VALUE_CHART,
    category: UlmDataCategory.MARKET_DATA,
    subCategory: SubCategory.BASIC_MARKET_DATA,
    availableAssetCategories: ALL_CATEGORIES_LIST,
    isPopular: true,
    labels: {
      label: 'Historical Price Graph',
      shortLabel: 'Price',
      yLabel: 'Price',
      searchKeywords: [
        'Historical price',
        'price',
        'historical',
        'level',
        'yield',
        'last',
        'graph',
      ],
    },
    periodOptions: onlyChart(Format.price2D, GraphType.G_PRICE, 'g.p', Axis.PRICE),
  },
];
