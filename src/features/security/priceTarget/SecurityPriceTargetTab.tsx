/*
 * Stacks the price target graph, the recommendation ratings and the target range for one security.
 * Being memoised, it is not drawn again by its parent while ULX stays the same; the blocks follow
 * the overview row by themselves.
 */
import { memo } from 'react';
import { TimeFrame } from '../../../core/model/appTypes';
import { GraphPreset } from '../../../core/model/graphs/graphPresets';
import type { ULX } from '../../../core/model/types';
import { GraphSection } from '../overview/GraphSection';
import { OverviewStack } from '../overview/OverviewStack';
import { AnalystPriceTargetRangeComponent } from './AnalystPriceTargetRange';
import { AnalystRecommendationRatingsComponent } from './AnalystRecommendationRatings';

/** How the analysts see a share. It reads the overview that its page requests. */
export const SecurityPriceTargetTab = memo(({ ULX }: { ULX: ULX }) => (
  <OverviewStack
    graph={
      <GraphSection ULX={ULX} frame={TimeFrame.FRAME_10Y} graphPreset={GraphPreset.PRICE_TARGET} />
    }
  >
    <AnalystRecommendationRatingsComponent />
    <AnalystPriceTargetRangeComponent ULX={ULX} />
  </OverviewStack>
));
SecurityPriceTargetTab.displayName = 'SecurityPriceTargetTab';
