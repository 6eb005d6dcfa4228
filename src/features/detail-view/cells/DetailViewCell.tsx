import { memo } from 'react';
import { Pressable, Text } from 'react-native';
import { navigateToSnapshot } from '../../../core/navigation/navigator';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { useFontScale } from '../../../design/hooks/useFontScale';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import type { DetailViewCellItem } from './cellItem';
import { getCellLook, getTickerMarketStateIconColor, isDrawnAlike } from './cellLook';
import { getStyles, getValuePadding } from './cellStyles';
import { DetailViewCellLoading } from './DetailViewCellLoading';
import { WithRowUnderline } from './WithRowUnderline';

const openSecurity = ({ tickerId }: DetailViewCellItem) =>
  navigateToSnapshot({ tickerULX: tickerId });

// Columns do not grow with the system's text size: what must stay whole shrinks to its cell.

/** The first cell of a row, the only one that the Tab key reaches. */
const TickerCell = ({ item }: { item: DetailViewCellItem }) => {
  const { styles, theme } = useTheme(getStyles);
  const fontScale = useFontScale();
  const { text, isAtStart, width, hasDot } = getCellLook(item);
  return (
    <WithRowUnderline>
      <Pressable
        aria-label={text}
        onPress={() => openSecurity(item)}
        role="button"
        style={[isAtStart ? styles.atStart : styles.atEnd, width]}
      >
        {hasDot && (
          <Icon
            color={getTickerMarketStateIconColor(item, theme)}
            icon="faRegularMarketIndicator"
            size="XXS"
          />
        )}
        <Text
          adjustsFontSizeToFit={fontScale > 1}
          numberOfLines={1}
          selectable={false}
          style={styles.ticker}
        >
          {text}
        </Text>
      </Pressable>
    </WithRowUnderline>
  );
};

/** For browsers, where the Tab key would else stop at every value. The type of a text lacks it. */
const outOfTabOrder = { tabIndex: -1 };

/** A single text: a batch of quotes draws dozens of them, and a scroll builds hundreds. */
const ValueCell = ({ item }: { item: DetailViewCellItem }) => {
  const { styles } = useTheme(getStyles);
  const fontScale = useFontScale();
  const { text, textTheme, isAtStart, width, fontSize, staysWhole } = getCellLook(item);
  return (
    <Text
      {...outOfTabOrder}
      adjustsFontSizeToFit={staysWhole && fontScale > 1}
      aria-label={item.caption ? `${item.caption}, ${text}` : text}
      numberOfLines={1}
      onPress={() => openSecurity(item)}
      role="button"
      selectable={false}
      style={[
        styles[textTheme],
        isAtStart ? styles.words : styles.figures,
        width,
        fontSize !== undefined && { fontSize },
        fontScale !== 1 && getValuePadding(fontScale),
      ]}
      suppressHighlighting
    >
      {text}
    </Text>
  );
};

export const DetailViewCellComponent = ({ item }: { item: DetailViewCellItem }) => {
  if (item.isLoading) return <DetailViewCellLoading item={item} />;
  return item.column === CommonDataKey.TICKER ? (
    <TickerCell item={item} />
  ) : (
    <ValueCell item={item} />
  );
};

/** One value of one security. A press opens the security. */
export const DetailViewCell = memo(DetailViewCellComponent, (before, after) =>
  isDrawnAlike(before.item, after.item),
);
