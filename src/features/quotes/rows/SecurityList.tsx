/*
 * Draws a virtualised list of movers whose rows are meant to be cheap to update while quotes
 * stream in. The list holds the one piece of state, percentage or amount, and hands it to the
 * header and to each row, where a press on the change column flips it for all. Each row turns its
 * raw item into finished texts and passes those to SecurityMoversRow, which is memoised and so
 * stays as it is when the texts come out the same. Callbacks, header and labels keep their
 * identity between renders for the same reason.
 */
import { memo, type ReactElement, useCallback, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  FlatList,
  type FlatListProps,
  type ListRenderItem,
  Platform,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { ListSeparator, SEPARATOR_HEIGHT } from '../../../design/messages/ListSeparator';
import { keepPlaceProps } from '../../../design/scroll/keepPlaceProps';
import { useLiveListWindow } from '../../../design/scroll/useLiveListWindow';
import { getChangeDirection } from '../../../design/tokens/derive';
import { ChangeDirection } from '../../../design/tokens/tokens';
import type { MoverItem } from '../../movers/moversData';
import { formatNumber } from '../formatNumber';
import { formatChangePercent, formatChangeValue, formatValue } from '../securityFormatters';
import {
  MOVERS_HEADER_HEIGHT,
  MOVERS_ROW_HEIGHT,
  SecurityListHeader,
  SecurityMoversRow,
} from './SecurityMoversRow';

interface MoversListRowProps {
  item: MoverItem;
  isPercentMode: boolean;
  withVolume: boolean;
  notAvailable: string;
  onPress?: (item: MoverItem) => void;
  onChangePress: () => void;
}

/**
 * Zero is a real value here and gets written; only null, undefined and NaN count as missing.
 */
const isMissing = (value?: number | null): value is undefined | null =>
  value == null || Number.isNaN(value);

/**
 * Writes the texts of a row. An index has thousands of live rows: whatever a quote leaves as it was
 * written is not drawn again.
 */
const MoversListRow = memo(
  ({
    item,
    isPercentMode,
    withVolume,
    notAvailable,
    onPress,
    onChangePress,
  }: MoversListRowProps) => {
    // relVolume is tested for truth further down, so a 0 reads as not available, while 5.24
    // becomes "5.2x".
    const { ticker, name, category, value, change1D, changePct, relVolume } = item;

    // The hook has to run on every render, even without onPress. The row gets the callback only
    // when there is a handler, since its presence also gives the row a spoken label.
    const press = useSteadyCallback(() => onPress?.(item));

    const getChange = () => {
      if (isPercentMode)
        return isMissing(changePct) ? undefined : `${formatChangePercent(changePct)}%`;
      return isMissing(change1D) ? undefined : formatChangeValue(value, change1D, null, category);
    };
    // Undefined stands for "nothing to show" and forces the unchanged look. Otherwise the
    // direction comes from change1D in both modes, so switching the column does not recolour a row
    // that has both figures.
    const change = getChange();
    return (
      <SecurityMoversRow
        change={change ?? notAvailable}
        changeDirection={
          change === undefined
            ? ChangeDirection.UNCHANGED
            : getChangeDirection(change1D ?? undefined)
        }
        factor={
          withVolume ? (relVolume ? `${formatNumber(relVolume, 1)}x` : notAvailable) : undefined
        }
        name={name ?? undefined}
        onChangePress={onChangePress}
        onPress={onPress && press}
        ticker={ticker ?? undefined}
        value={isMissing(value) ? notAvailable : formatValue(value, null, category)}
        withVolume={withVolume}
      />
    );
  },
);
MoversListRow.displayName = 'MoversListRow';

/**
 * The caller's props are spread over most of the list's own, so a style or a header given here
 * replaces the default. Data and renderItem are set after them and stay the list's own.
 */
export interface SecurityListProps extends Partial<Omit<FlatListProps<MoverItem>, 'data'>> {
  tickers: readonly MoverItem[];
  /** Shows the relative volume. */
  withVolume?: boolean;
  onPress?: (item: MoverItem) => void;
  emptyState?: ReactElement;
}

/** Deaf to the item that the list hands it, which would draw it anew at every quote. */
const Separator = memo(
  () => <ListSeparator />,
  () => true,
);
Separator.displayName = 'Separator';

/**
 * The distance from the top of one row to the top of the next: row 2 starts two of these below the
 * header. It has to change along with the row's or the separator's layout, or the list would
 * scroll to the wrong places.
 */
const ITEM_HEIGHT = MOVERS_ROW_HEIGHT + SEPARATOR_HEIGHT;

/** Spares the list measuring every row that a quote has moved. */
const getItemLayout = (_: unknown, index: number) => ({
  index,
  length: ITEM_HEIGHT,
  offset: MOVERS_HEADER_HEIGHT + index * ITEM_HEIGHT,
});

/**
 * Must be unique within the list. It lets a row keep its component when sorting moves it.
 */
const getKey = ({ ulx }: MoverItem) => ulx;

// Without an anchor, or the browser would scroll along with a row that the sort has moved.
const list = Platform.select({ web: { overflowAnchor: 'none' } as ViewStyle });

/** A list of movers. The change column switches between percentage and amount for all rows. */
export const SecurityList = ({
  tickers,
  withVolume = false,
  onPress,
  emptyState,
  ...listProps
}: SecurityListProps) => {
  const { t } = useTranslation();
  const [isPercentMode, setPercentMode] = useState(true);
  // Works from the previous state and so needs no dependencies; a new function at each switch
  // would reach all rows as a changed prop.
  const switchMode = useCallback(() => setPercentMode(isPercent => !isPercent), []);
  const notAvailable = useMemo(() => t('securityList:not_available'), [t]);
  // The fixed heights hold at the standard text size alone. At a scale of 1.2, for example, the
  // list measures its rows itself.
  const { fontScale } = useWindowDimensions();
  const liveWindow = useLiveListWindow();
  // Whatever a row shows besides its item has to be among the dependencies, because the new
  // function is what makes the list draw its rows again after a switch of mode.
  const renderRow = useCallback<ListRenderItem<MoverItem>>(
    ({ item }) => (
      <MoversListRow
        isPercentMode={isPercentMode}
        item={item}
        notAvailable={notAvailable}
        onChangePress={switchMode}
        onPress={onPress}
        withVolume={withVolume}
      />
    ),
    [isPercentMode, notAvailable, onPress, switchMode, withVolume],
  );
  const header = useMemo(
    () => (
      <SecurityListHeader
        changeLabel={t(isPercentMode ? 'securityList:changePct' : 'securityList:change1D')}
        factorLabel={withVolume ? t('securityList:relVol') : undefined}
        onChangePress={switchMode}
        valueLabel={t('securityList:price')}
      />
    ),
    [isPercentMode, switchMode, t, withVolume],
  );
  // Stands after the hooks, which must run in the same order whether or not there are items. An
  // empty list shows no header either.
  if (tickers.length === 0) return emptyState ?? null;
  return (
    <FlatList
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={header}
      getItemLayout={fontScale === 1 ? getItemLayout : undefined}
      initialNumToRender={11}
      keyExtractor={getKey}
      {...keepPlaceProps}
      {...liveWindow}
      style={list}
      {...listProps}
      data={tickers}
      renderItem={renderRow}
    />
  );
};
