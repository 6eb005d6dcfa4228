// No screen uses this yet.
import { type TextStyle, View, type ViewStyle } from 'react-native';
import { lastingStyle } from '../../../design/lastingStyle';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';

const row = lastingStyle<ViewStyle>({
  flexDirection: 'row',
  alignItems: 'center',
  maxWidth: '100%',
});
const ticker = lastingStyle<TextStyle>({ flexShrink: 1 });

/** A security's ticker. */
export const IdentifierCellView = ({ value }: CellViewProps) => (
  <View style={row}>
    <CellLoading value={value}>
      <UIText numberOfLines={1} style={ticker} type={UITextType.M14_H18}>
        {value}
      </UIText>
    </CellLoading>
  </View>
);
