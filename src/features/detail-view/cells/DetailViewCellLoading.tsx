import { View } from 'react-native';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { useTheme } from '../../../design/hooks/useTheme';
import type { DetailViewCellItem } from './cellItem';
import { getCellLook } from './cellLook';
import { getStyles } from './cellStyles';
import { WithRowUnderline } from './WithRowUnderline';

/** A still bar where the value will stand. A plain view: there are too many for a drawing each. */
export const DetailViewCellLoading = ({ item }: { item: DetailViewCellItem }) => {
  const { styles } = useTheme(getStyles);
  const { isAtStart, width } = getCellLook(item);
  const cell = (
    <View style={[isAtStart ? styles.atStart : styles.atEnd, width]} testID="cell-loading">
      <View style={isAtStart ? styles.textBar : styles.numberBar} />
    </View>
  );
  return item.column === CommonDataKey.TICKER ? <WithRowUnderline>{cell}</WithRowUnderline> : cell;
};
