import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { getDefaultCellStyles } from '../../../design/tokens/tableStyles';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';

const longBar = { width: 140 };

/** A security's name. */
export const NameCellView = ({ value }: CellViewProps) => {
  const { styles } = useTheme(getDefaultCellStyles);
  return (
    <CellLoading shimmerStyle={longBar} value={value}>
      <UIText numberOfLines={1} style={styles.label} type={UITextType.L12_H18}>
        {value}
      </UIText>
    </CellLoading>
  );
};
