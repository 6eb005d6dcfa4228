import { memo } from 'react';
import type { Category } from '../../core/model/category';
import { type CategoryPageProps, CategoryTabs } from './CategoryTabs';
import { SecurityGraphsTab } from './graphs/SecurityGraphsTab';
import { DEFAULT_TABS } from './tabLists';

/** Below the header of every security that has no overview. */
export const SecurityAnalysisDefault = memo(
  ({ ULX, initialTab, category }: CategoryPageProps & { category: Category }) => (
    <CategoryTabs
      initialTab={initialTab}
      renderScene={() => <SecurityGraphsTab ULX={ULX} category={category} />}
      tabs={DEFAULT_TABS}
    />
  ),
);
SecurityAnalysisDefault.displayName = 'SecurityAnalysisDefault';
