/*
 * Splits what is known of a security between the navigation bar, which gets ticker, name and
 * icons, and the figures below it, which get the remaining props untouched. While loading, icons
 * and figures are both left out and only the two names stand. The component holds no state of its
 * own: the marks come in as props, and presses go back out through the callbacks.
 */
import { memo, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { goToScreen } from '../../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../../core/navigation/routes';
import { TopNavigation, type TopNavigationIcon } from '../../../design/header/TopNavigation';
import { securityCanHaveAlerts } from '../securityAlertRules';
import { QuoteboxFigures, type QuoteboxFiguresProps } from './QuoteboxFigures';

export interface QuoteboxProps extends QuoteboxFiguresProps {
  /** Only ticker and name are known. */
  isLoading?: boolean;
  ticker: string;
  companyName: string;
  isInWatchlist: boolean;
  /**
   * Fills the bell. It has no effect for a category without alerts, since no bell is drawn there.
   */
  hasAlertsEnabled?: boolean;
  onBackPress?: () => void;
  onAddToWatchlist: () => void;
  onRemoveFromWatchlist: () => void;
}

/**
 * Created once outside the component, so it stays the same function and need not be among the
 * dependencies of the icon list.
 */
const openAlerts = goToScreen(HomeTabsStackRoutes.SecurityNotifications);

/** The top of a security page: the bar with bell and star, and the quote below it. */
export const Quotebox = memo(
  ({
    isLoading = false,
    ticker,
    companyName,
    isInWatchlist,
    hasAlertsEnabled = false,
    onBackPress,
    onAddToWatchlist,
    onRemoveFromWatchlist,
    ...figures
  }: QuoteboxProps) => {
    const { t } = useTranslation();
    // The category is read from the rest props rather than taken out of them, because the figures
    // need it too for the date. While it is unknown there is no bell.
    const hasBell = securityCanHaveAlerts(figures.category);
    // This is a dependency of the list below, so callers should pass callbacks that keep their
    // identity; a new one on every render would rebuild the icons each time.
    const onStarPress = isInWatchlist ? onRemoveFromWatchlist : onAddToWatchlist;
    // The same list for every quote, so that none draws the bar.
    const icons = useMemo(() => {
      const bell: TopNavigationIcon = {
        iconName: hasAlertsEnabled ? 'faSolidBell' : 'faRegularBell',
        active: hasAlertsEnabled,
        label: t(hasAlertsEnabled ? 'accessibility:bell.on' : 'accessibility:bell.off'),
        onPress: openAlerts,
      };
      const star: TopNavigationIcon = {
        iconName: isInWatchlist ? 'faSolidStar' : 'faRegularStar',
        active: isInWatchlist,
        label: t(isInWatchlist ? 'accessibility:star.on' : 'accessibility:star.off'),
        onPress: onStarPress,
      };
      return hasBell ? [bell, star] : [star];
    }, [hasAlertsEnabled, hasBell, isInWatchlist, onStarPress, t]);

    return (
      <>
        <TopNavigation
          onBackPress={onBackPress}
          rightIcons={isLoading ? undefined : icons}
          subtitle={companyName}
          theme="Primary"
          title={ticker}
        />
        {!isLoading && <QuoteboxFigures {...figures} />}
      </>
    );
  },
);
Quotebox.displayName = 'Quotebox';
