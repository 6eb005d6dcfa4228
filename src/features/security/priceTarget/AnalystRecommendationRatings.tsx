/*
 * Shows one of three things in a card: a spinner while no row has come, a placeholder when no
 * analyst count is above 0, or the rating box beside the recommendation bars. The view model
 * decides between them, and the bars are scaled only in the last case.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../../design/loaders/Spinner';
import { LOADING_DEFAULT_HEIGHT } from '../../../design/tokens/layout';
import { BlockCard } from '../overview/BlockCard';
import { useOverviewViewModel } from '../overview/useOverviewViewModel';
import { AnalystPriceChartComponent } from './AnalystPriceChartComponent';
import {
  type AnalystRatings,
  CHART_BAR_MAX_WDTH,
  getChartData,
  getHeightRatio,
  getNormalizedData,
  getViewModel,
} from './analystRatings';
import { RatingBoxComponent } from './RatingBoxComponent';
import { UIDataPlaceholder } from './UIDataPlaceholder';

const styles = StyleSheet.create({
  message: { height: LOADING_DEFAULT_HEIGHT, justifyContent: 'center' },
  ratings: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingTop: 6,
    paddingHorizontal: 12,
    paddingBottom: 18,
  },
});

/**
 * Mount this only when some count is above 0. With all counts at 0 the ratio would be a division
 * by zero and the widths NaN. For counts 4, 8, 2, 0, 0 and a track of 116.5 points, the widths are
 * 58.25, 116.5, 29.125, 0 and 0.
 */
const Ratings = ({ analyst_rating, ...counts }: AnalystRatings['data']) => {
  const bars = getNormalizedData(counts);
  return (
    <View style={styles.ratings}>
      <RatingBoxComponent rate={analyst_rating} />
      <AnalystPriceChartComponent
        data={getChartData(bars, getHeightRatio(bars, CHART_BAR_MAX_WDTH))}
      />
    </View>
  );
};

/**
 * An average rating without counts is not enough to show the ratings, because isData looks at the
 * counts alone.
 */
export const AnalystRecommendationRatings = ({ isLoading, isData, data }: AnalystRatings) => {
  const { t } = useTranslation();
  return (
    <BlockCard title={t('overviewPage:analyst_ratings')}>
      {isData && !isLoading ? (
        <Ratings {...data} />
      ) : (
        <View style={styles.message}>
          {isLoading ? (
            <Spinner size="large" />
          ) : (
            <UIDataPlaceholder text={t('overviewPage:no_data')} />
          )}
        </View>
      )}
    </BlockCard>
  );
};

/** What the analysts who follow a company recommend. */
export const AnalystRecommendationRatingsComponent = () => (
  <AnalystRecommendationRatings {...useOverviewViewModel(getViewModel)} />
);
