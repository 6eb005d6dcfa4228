/*
 * Connects the store to the quote box and places it in the navigator's header. The row of the
 * caller's selector, the marks for star and bell, and the action of the star meet in `LiveHeader`.
 * The caller's item and selector should keep their identity, because a new one of either sets the
 * options again.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { shallowEqual, useSelector } from 'react-redux';
import type { SecurityAnalysisRouteParams } from '../../../core/navigation/navigator';
import type { RootState } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { createMarksSelector } from './createMarksSelector';
import { QuoteboxHeader } from './QuoteboxHeader';
import { readQuote } from './readQuote';
import { useWatchlistChooser } from './useWatchlistChooser';

interface LiveHeaderProps {
  item: SecurityAnalysisRouteParams['item'];
  /**
   * Should return the same object while the row is unchanged, since useSelector compares by
   * reference.
   */
  selectQuoteRow: (state: RootState) => UlmDataRow | undefined;
}

const LiveHeader = ({ item, selectQuoteRow }: LiveHeaderProps) => {
  const { t } = useTranslation();
  const row = useSelector(selectQuoteRow);
  // The selector remembers the last known watchlists of its security, so it has to outlive a
  // render. A new id gets a new selector and starts with an empty star.
  const selectMarks = useMemo(() => createMarksSelector(item.id), [item.id]);
  // The selector builds a new object on each call; without shallowEqual every change in the store
  // would redraw the header.
  const marks = useSelector(selectMarks, shallowEqual);
  const openChooser = useWatchlistChooser(item.id);
  return (
    <QuoteboxHeader
      {...readQuote(row, item)}
      {...marks}
      dateLabel={t('securityAnalysis:last_updated')}
      onAddToWatchlist={openChooser}
      onRemoveFromWatchlist={openChooser}
    />
  );
};

/** Gives the screen its header, which reads the store itself: a quote sets no options. */
export const useQuoteboxHeader = ({ item, selectQuoteRow }: LiveHeaderProps) => {
  const navigation = useNavigation();
  // A layout effect runs before the screen is painted, so that no default header flashes up first.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerShown: true,
      // It is higher than other headers. Floating, as on iOS, it would not slide with its page.
      headerMode: 'screen',
      header: () => <LiveHeader item={item} selectQuoteRow={selectQuoteRow} />,
    });
  }, [item, navigation, selectQuoteRow]);
};
