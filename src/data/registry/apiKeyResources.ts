import type { UlmDataKeyResource } from '../engine/keyResources';
import { liveValuationApiKeyResources } from '../engine/resources/liveValuationApiKeyResources';
import { boxPlotKeyResources } from './boxPlotKeyResources';
import { commonDataKeyResources } from './commonDataKeyResources';
import {
  etfFundFlowKeyResources,
  fundEntityKeyResources,
  joinedStringKeyResources,
  marketKeyResources,
} from './composedKeyResources';
import { dividendKeyResources } from './dividendKeyResources';
import { estimateCalculationKeyResources } from './estimateCalculationKeyResources';
import {
  cidEstimateLabelKeyResources,
  findEstimateLabelKeyResource,
  nperEstimateKeyResources,
  tidEstimateLabelKeyResources,
} from './estimateKeyResources';
import {
  benchmarkKeyResources,
  cagrKeyResources,
  customDateKeyResources,
  indicatorKeyResources,
  modelPortfolioKeyResources,
  numberDateArrayKeyResources,
} from './indicatorKeyResources';
import {
  booleanKeyResources,
  dateKeyResources,
  mutualFundStringKeyResources,
  numberDateKeyResources,
  numberKeyResources,
  performanceKeyResources,
  relativeIdsKeyResources,
  stringArrayKeyResources,
  stringKeyResources,
} from './metaKeyResources';
import { once } from './once';
import { prevFourQuartersKeyResources } from './prevFourQuartersKeyResources';
import { priceCalcKeyResources } from './priceCalcKeyResources';
import {
  priceTargetCalcKeyResources,
  priceTargetDifferenceKeyResources,
} from './priceTargetKeyResources';
import { findQuantKeyResource, quantKeyResources } from './quantKeyResources';
import { rangeStatsKeyResources } from './rangeStatsKeyResources';
import {
  findReportedFinancialKeyResource,
  reportedFinancialKeyResources,
} from './reportedFinancialKeyResources';
import {
  findRevisionKeyResource,
  ntmRevisionKeyResources,
  revisionKeyResources,
} from './revisionKeyResources';

type Source = () => readonly UlmDataKeyResource[];

/** The lists of resources, in order. Of several resources of one key the last one holds. */
const SOURCES: readonly Source[] = [
  stringKeyResources,
  stringArrayKeyResources,
  mutualFundStringKeyResources,
  relativeIdsKeyResources,
  booleanKeyResources,
  dateKeyResources,
  performanceKeyResources,
  numberKeyResources,
  numberDateKeyResources,
  reportedFinancialKeyResources,
  nperEstimateKeyResources,
  cidEstimateLabelKeyResources,
  tidEstimateLabelKeyResources,
  quantKeyResources,
  benchmarkKeyResources,
  modelPortfolioKeyResources,
  prevFourQuartersKeyResources,
  cagrKeyResources,
  priceCalcKeyResources,
  liveValuationApiKeyResources,
  numberDateArrayKeyResources,
  customDateKeyResources,
  indicatorKeyResources,
  modelPortfolioKeyResources,
  benchmarkKeyResources,
  joinedStringKeyResources,
  marketKeyResources,
  etfFundFlowKeyResources,
  fundEntityKeyResources,
  commonDataKeyResources,
  estimateCalculationKeyResources,
  priceTargetCalcKeyResources,
  priceTargetDifferenceKeyResources,
  ntmRevisionKeyResources,
  revisionKeyResources,
  boxPlotKeyResources,
  rangeStatsKeyResources,
  dividendKeyResources,
];

/**
 * The sources that follow a rule hold nineteen of twenty resources, of which an app in use needs a
 * few dozen. Their keys say how the resource looks, and no other source has one of these keys.
 */
const RULED_SOURCES = new Map<Source, (key: string) => UlmDataKeyResource | undefined>([
  [reportedFinancialKeyResources, findReportedFinancialKeyResource],
  [cidEstimateLabelKeyResources, findEstimateLabelKeyResource],
  [tidEstimateLabelKeyResources, findEstimateLabelKeyResource],
  [quantKeyResources, findQuantKeyResource],
  [revisionKeyResources, findRevisionKeyResource],
]);
const ruledFinders = [...new Set(RULED_SOURCES.values())];

const getListedResources = once(() => {
  const byKey = new Map<string, UlmDataKeyResource>();
  for (const source of SOURCES) {
    if (RULED_SOURCES.has(source)) continue;
    for (const resource of source()) byKey.set(resource.key, resource);
  }
  return byKey;
});

const ruledResources = new Map<string, UlmDataKeyResource>();

const findRuledResource = (key: string): UlmDataKeyResource | undefined => {
  for (const find of ruledFinders) {
    const resource = find(key);
    if (resource) {
      ruledResources.set(key, resource);
      return resource;
    }
  }
  return undefined;
};

/** How the value of a data key is obtained. Every reader of a key shares one resource: copy to vary. */
export const apiKeyResourcesMap = {
  get: (key: string): UlmDataKeyResource | undefined =>
    ruledResources.get(key) ?? getListedResources().get(key) ?? findRuledResource(key),
};

/** Every resource there is, 36,000 of them, built anew: for tests and measurements. */
export const apiKeyResources = (): UlmDataKeyResource[] => SOURCES.flatMap(source => source());
