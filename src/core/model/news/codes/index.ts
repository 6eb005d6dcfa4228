export { ReutersFilingCategories, ReutersFilingFormat } from './filings';
export { ReutersNewsTopicLabel } from './headlineTopicLabels';
export { HeadlineTopicsCode } from './headlineTopics';
export { MtnTopicLabel, MtnTopicsCode } from './mtnTopics';
export { RssSourceCode } from './rssSources';
export { SignificantTopicsCode, SigTopicsCodesToLabel } from './significantTopics';
