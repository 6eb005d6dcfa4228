import { memo } from 'react';
import { PixelRatio, Pressable, Text } from 'react-native';
import { navigateToSnapshot } from '../../../core/navigation/navigator';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import type { DetailViewCellItem } from './cellItem';
import { getCellLook, getTickerMarketStateIconColor, isDrawnAlike } from './cellLook';
import { getStyles } from './cellStyles';
import { DetailViewCellLoading } from './DetailViewCellLoading';
import { WithRowUnderline } from './WithRowUnderline';

export const DetailViewCellComponent = ({ item }: { item: DetailViewCellItem }) => {
  const { styles, theme } = useTheme(getStyles);
  if (item.isLoading) return <DetailViewCellLoading item={item} />;
  const { text, textTheme, isAtStart, width, fontSize, hasDot } = getCellLook(item);
  const isTicker = item.column === CommonDataKey.TICKER;
  const valueStyle = isAtStart && textTheme === 'Primary' ? styles.words : styles[textTheme];
  const textStyle = isTicker ? styles.ticker : valueStyle;
  const cell = (
    <Pressable
      aria-label={item.caption ? `${item.caption}, ${text}` : text}
      onPress={() => navigateToSnapshot({ tickerULX: item.tickerId })}
      role="button"
      style={[isAtStart ? styles.atStart : styles.atEnd, width]}
      tabIndex={isTicker ? 0 : -1}
    >
      {hasDot && (
        <Icon
          color={getTickerMarketStateIconColor(item, theme)}
          icon="faRegularMarketIndicator"
          size="XXS"
        />
      )}
      <Text
        // Columns do not grow with the system's text size, and a number must stay whole.
        adjustsFontSizeToFit={!isAtStart && PixelRatio.getFontScale() > 1}
        numberOfLines={1}
        selectable={false}
        style={fontSize ? [textStyle, { fontSize }] : textStyle}
      >
        {text}
      </Text>
    </Pressable>
  );
  return isTicker ? <WithRowUnderline>{cell}</WithRowUnderline> : cell;
};

/** One value of one security. A press opens the security. */
export const DetailViewCell = memo(DetailViewCellComponent, (before, after) =>
  isDrawnAlike(before.item, after.item),
);
