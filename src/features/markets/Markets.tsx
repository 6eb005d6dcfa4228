/*
 * Shows the market overview: a list of fixed sections with live rows and a chart among them, a
 * bell and a menu button in the header, and at times a banner about notifications. The sections
 * come from a constant, while the store supplies flags for loading, unread alerts and the banner.
 * The stream of major market data runs while the screen is seen, and its values go from the store
 * straight to each MarketRow. Pressing a section's header opens the longer list, if it has one.
 */
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { SectionList, View, type ViewStyle } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import type { MarketTickerItem } from '../../core/model/marketTickers';
import { goToScreen, navigate } from '../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../core/navigation/routes';
import { animateLayout } from '../../core/platform/animateLayout';
import { appActionCreators } from '../../core/store/appSlice';
import { getAlerts, getApp, getMarket } from '../../core/store/rootState';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { Banner } from '../../design/messages/Banner';
import { ListGap } from '../../design/messages/ListGap';
import { ListSeparator } from '../../design/messages/ListSeparator';
import { LoadGate } from '../../design/messages/LoadGate';
import type { ThemeColors } from '../../design/theme/colors';
import { useWhileSeen } from '../../fetching/useWhileSeen';
import { useToggleNotifications } from '../alerts/useToggleNotifications';
import { SecurityGroupHeader } from '../quotes/rows/SecurityGroupHeader';
import { MajorIndicesGraph } from './MajorIndicesGraph';
import { MarketRow } from './MarketRow';
import { GRAPH_ROW, type MarketSection, sections, subSections } from './marketSections';
import { marketActionCreators } from './marketSlice';

/** The rows read their values from the store themselves. */
const getViewModel = createSelector(
  [getMarket, getAlerts, getApp],
  ({ isLoading }, { notifications }, { askedToEnableNotifications }) => ({
    isLoading,
    hasUnreadNotifications: notifications.some(({ readAt }) => readAt === null),
    askedToEnableNotifications,
  }),
);

/**
 * The state props are derived from the selector, so a flag added there is at once a prop here.
 */
interface MarketsProps extends ReturnType<typeof getViewModel> {
  subscribe: () => void;
  unsubscribe: () => void;
  setAskedToEnableNotifications: () => void;
}

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-backdrop'] } satisfies ViewStyle,
  banner: { padding: 8, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/**
 * The chart's row goes through this as well, so its id must differ from those of the securities in
 * its section.
 */
const getKey = ({ id }: MarketTickerItem) => id;

/**
 * The chart is a row of the list and is recognised by identity, not by id: the section has to hold
 * the GRAPH_ROW object itself, as a copy would be drawn as a security.
 */
const renderRow = ({ item }: { item: MarketTickerItem }) =>
  item === GRAPH_ROW ? <MajorIndicesGraph /> : <MarketRow item={item} list="major" />;

/**
 * A header can be pressed only when subSections has an entry for the section. The id goes along as
 * the route's type, by which ListDetailed finds that same entry.
 */
const renderHeader = ({ section: { id, label } }: { section: MarketSection }) => (
  <SecurityGroupHeader
    iconTextTheme="Secondary"
    onPress={
      subSections[id] && (() => navigate(HomeTabsStackRoutes.MarketsListDetailed, { type: id }))
    }
    size="XXXL"
    textTheme="Primary"
    title={label}
  />
);

/**
 * SectionList passes the row above the gap as leadingItem, so it is the line right below the chart
 * that is left out.
 */
const Separator = ({ leadingItem }: { leadingItem: MarketTickerItem }) =>
  leadingItem === GRAPH_ROW ? null : <ListSeparator />;

interface NotificationsBannerProps {
  onDismiss: () => void;
}

/** Offers to turn notifications on, while there are alerts that could not reach this phone. */
const NotificationsBanner = ({ onDismiss }: NotificationsBannerProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  // Hooks have to run in the same order at each render, so the early return can only come after
  // them.
  const { askToEnableNotifications, toggleNotifications } = useToggleNotifications();
  if (!askToEnableNotifications) return null;
  return (
    <View style={styles.banner}>
      <Banner
        ctaLabel={t('notifications:enable_banner.cta')}
        message={t('notifications:enable_banner.message')}
        onDismiss={() => {
          // Asked for before the dismissal, because onDismiss changes the store and so takes the
          // banner out of the layout.
          animateLayout();
          onDismiss();
        }}
        onPressCTA={toggleNotifications}
        title={t('notifications:enable_banner.title')}
      />
    </View>
  );
};

export const MarketsComponent = ({
  isLoading,
  hasUnreadNotifications,
  askedToEnableNotifications,
  subscribe,
  unsubscribe,
  setAskedToEnableNotifications,
}: MarketsProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  // Serves as the bell's whole label, or as the part put into the longer text for unread alerts,
  // so that a screen reader tells what the badge shows.
  const bellLabel = t('notifications:header_title');
  // The bell's icon and label are what varies with the state here, hence the flag in the list at
  // the end.
  useScreenHeader(
    {
      theme: 'Primary',
      title: t('markets:header_title'),
      leftIcons: [
        {
          iconName: hasUnreadNotifications ? 'faRegularBellBadge' : 'faRegularBell',
          label: hasUnreadNotifications
            ? t('accessibility:with_unread', { label: bellLabel })
            : bellLabel,
          onPress: goToScreen(HomeTabsStackRoutes.Notifications),
        },
      ],
      rightIcons: [
        {
          iconName: 'faRegularCircleUser',
          label: t('menu:header_title'),
          onPress: goToScreen(HomeTabsStackRoutes.Menu),
        },
      ],
    },
    [hasUnreadNotifications],
  );
  // Opens the stream of major data and returns its counterpart for closing it. The two must stay a
  // pair: the detailed list has a stream and actions of its own.
  useWhileSeen(
    useCallback(() => {
      subscribe();
      return unsubscribe;
    }, [subscribe, unsubscribe]),
  );
  // Banner and list both wait behind the gate. The banner depends on two conditions: the stored
  // flag checked here, which dismissing it sets, and the hook's own answer inside
  // NotificationsBanner.
  return (
    <View style={styles.screen}>
      <LoadGate isLoading={isLoading} of="markets">
        {!askedToEnableNotifications && (
          <NotificationsBanner onDismiss={setAskedToEnableNotifications} />
        )}
        <SectionList<MarketTickerItem, MarketSection>
          ItemSeparatorComponent={Separator}
          initialNumToRender={20}
          keyExtractor={getKey}
          renderItem={renderRow}
          renderSectionFooter={ListGap}
          renderSectionHeader={renderHeader}
          sections={sections}
        />
      </LoadGate>
    </View>
  );
};

/**
 * The selector makes a new object whenever the market state changes, but connect compares its
 * fields one by one, so a quote that leaves the three flags alone does not redraw the screen.
 */
export const Markets = connect(getViewModel, {
  subscribe: marketActionCreators.subscribeMajorMarketData,
  unsubscribe: marketActionCreators.unsubscribeMajorMarketData,
  setAskedToEnableNotifications: appActionCreators.setAskedToEnableNotifications,
})(MarketsComponent);
