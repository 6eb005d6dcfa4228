import { View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { lastingStyle } from '../../../design/lastingStyle';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { CellLoading } from '../cells/CellLoading';
import type { ColumnHeader } from './tableLayout';
import { getTableListStyles } from './tableListStyles';

const item = lastingStyle<ViewStyle>({
  alignItems: 'flex-end',
  justifyContent: 'center',
  paddingVertical: 4,
});

const ColumnHeaderItem = ({ title, span, containerStyle, textStyle }: ColumnHeader) => (
  <View style={[item, { flex: span }, containerStyle]}>
    <CellLoading lineHeight={14} value={title}>
      <UIText numberOfLines={1} style={textStyle} type={UITextType.M11_H14}>
        {title}
      </UIText>
    </CellLoading>
  </View>
);

/** Laid out like a row of the body, so that each header stands over its cells. */
export const ColumnHeaders = ({ columnHeaders }: { columnHeaders: readonly ColumnHeader[] }) => {
  const { styles } = useTheme(getTableListStyles);
  return (
    <View style={[styles.list, styles.horizontalBlock]}>
      {columnHeaders.map((header, index) => (
        <ColumnHeaderItem key={index} {...header} />
      ))}
    </View>
  );
};
