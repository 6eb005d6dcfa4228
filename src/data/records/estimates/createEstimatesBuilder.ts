import { ESTIMATED_CATEGORIES, UlmDataCategory, type UlmDataSubCategory } from '../categories';
import { createRecordBuilder, type RecordTraits } from '../recordBuilders';

/** Makes the records of one kind of analysts' estimates. */
export const createEstimatesBuilder = (subCategory: UlmDataSubCategory, usual?: RecordTraits) =>
  createRecordBuilder({
    category: UlmDataCategory.ESTIMATES,
    subCategory,
    availableAssetCategories: ESTIMATED_CATEGORIES,
    ...usual,
  });
