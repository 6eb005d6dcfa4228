/*
 * Shows the tickers of one watchlist beneath the headers of their groups, as one flat list to
 * drag. The rows come from `useTickerEditing` and get their labels from `useLabelledRows`. The
 * first header is then split off and drawn above the list, so positions in the list are one lower
 * than in the rows. A header opens the search sheet for its own group, and closing that sheet
 * rebuilds the rows.
 */
import { useCallback, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { ReorderList } from '../../../design/reorder/ReorderList';
import type { Watchlist } from '../../../services/watchlists';
import { SecurityGroupHeader } from '../../quotes/rows/SecurityGroupHeader';
import { SearchTickersSlideUp } from '../adding/SearchTickersSlideUp';
import { useAddTickerSlideUp } from '../adding/useAddTickerSlideUp';
import { SecurityGroupEmpty } from '../list/SecurityGroupEmpty';
import { EditRow } from './EditRow';
import { type EditTickersRow, isTicker } from './tickerRows';
import { useLabelledRows } from './useLabelledRows';
import { useTickerEditing } from './useTickerEditing';

interface Item extends EditTickersRow {
  /** Of a header: no ticker follows it, not even a removed one. */
  isEmpty?: boolean;
}

const HEIGHTS = { header: 44, oneLine: 57, twoLines: 70 };

const getKey = ({ key }: Item) => key;
/**
 * An empty `subLabel` counts as none, so such a ticker gets 57 and not 70.
 */
const getHeight = (item: Item) => {
  if (!isTicker(item)) return HEIGHTS.header;
  return item.subLabel ? HEIGHTS.twoLines : HEIGHTS.oneLine;
};

/** The tickers of a watchlist in their groups: to remove, restore, drag and add. */
export const EditTickers = ({ watchlist }: { watchlist: Watchlist }) => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [isSearchVisible, showSearch, hideSearch, groupId] = useAddTickerSlideUp();
  const { rows, toggle, move, rebuild } = useTickerEditing(watchlist);
  const labelled = useLabelledRows(rows, watchlist.ULXs);
  // The first header stands above the others' order: no ticker can get before it.
  const [first, items] = useMemo(() => {
    // With the rows header, header, C the first header is empty, since a header follows it, and
    // the second is not.
    const all = labelled.map((row, index): Item =>
      isTicker(row) ? row : { ...row, isEmpty: !isTicker(labelled[index + 1]) },
    );
    // `renderItem` reads the fields of the first row at once, so there must be at least one row.
    return [all[0], all.slice(1)];
  }, [labelled]);

  const onToggle = useSteadyCallback((key: string) => {
    const ticker = rows.find(row => row.key === key);
    if (ticker) toggle(ticker);
  });

  const renderItem = useCallback(
    (item: Item) => {
      const { id, key, label, subLabel, deleted, isEmpty } = item;
      if (isTicker(item)) {
        return (
          <EditRow
            deleted={deleted}
            label={label}
            onToggle={onToggle}
            rowKey={key}
            subLabel={subLabel}
          />
        );
      }
      // The id of the header goes to `showSearch` as the section that the search adds to.
      return (
        <>
          <SecurityGroupHeader onAdd={() => showSearch(id)} title={label} />
          {isEmpty && (
            <SecurityGroupEmpty
              icon="faRegularCircleInfo"
              message={t('watchlists:drag_tickers_here')}
            />
          )}
        </>
      );
    },
    [onToggle, showSearch, t],
  );

  // The hook counts the first header too, hence the added ones: in the rows header, A, B a drag of
  // A behind B is 0 to 1 here and `move(1, 2)` there.
  return (
    <>
      <ReorderList
        dragBy="grip"
        footer={<View style={{ height: bottom }} />}
        getKey={getKey}
        header={renderItem(first)}
        items={items}
        onDragEnd={({ from, to }) => from !== to && move(from + 1, to + 1)}
        renderItem={renderItem}
        rowHeight={getHeight}
      />
      <SearchTickersSlideUp
        groupId={groupId}
        isVisible={isSearchVisible}
        onCancel={() => {
          // Brings the tickers that were added in the search into the rows, which otherwise keep
          // the state from before.
          rebuild();
          hideSearch();
        }}
      />
    </>
  );
};
