// No screen uses this yet.
import { getFormattedTime } from '../../../core/dates/dates';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { getDefaultCellStyles } from '../../../design/tokens/tableStyles';
import { TABLES_NO_VALUE } from '../cellValue';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';

/** The time of day of a date text or of epoch milliseconds. */
export const DateCellView = ({ value }: CellViewProps) => {
  const { styles } = useTheme(getDefaultCellStyles);
  return (
    <CellLoading lineHeight={20} value={value}>
      <UIText numberOfLines={1} style={styles.label} type={UITextType.Regular12}>
        {value === TABLES_NO_VALUE ? value : getFormattedTime(value)}
      </UIText>
    </CellLoading>
  );
};
