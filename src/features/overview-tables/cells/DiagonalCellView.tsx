import { View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { lastingStyle } from '../../../design/lastingStyle';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { getDefaultCellStyles } from '../../../design/tokens/tableStyles';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';
import { UIDisplayValue } from './UIDisplayValue';

const block = lastingStyle<ViewStyle>({ paddingVertical: 6 });
const valueLine = lastingStyle<ViewStyle>({ alignItems: 'flex-end', paddingTop: 2 });

/** The label at the top left, the value at the bottom right. */
export const DiagonalCellView = ({ title, style, ...display }: CellViewProps) => {
  const { styles } = useTheme(getDefaultCellStyles);
  return (
    <View style={[block, style]}>
      <UIText numberOfLines={1} style={styles.label} type={UITextType.L11_H14}>
        {title}
      </UIText>
      <View style={valueLine}>
        <CellLoading format={display.format} value={display.value}>
          <UIDisplayValue {...display} />
        </CellLoading>
      </View>
    </View>
  );
};
