import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View, type ViewStyle } from 'react-native';
import { validateDataLoaded } from '../../../core/model/format';
import { useTheme } from '../../../design/hooks/useTheme';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../design/theme/colors';
import { SIDE_PADDING } from '../../../design/tokens/layout';
import { TABLES_NO_VALUE } from '../cellValue';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';

export const FOLDED_LINES = 8;
/** A shorter text keeps their room, so that nothing below it moves when it comes. */
const MIN_LINES = 3;
const LINE_HEIGHT = 16;
const TOGGLE_HEIGHT = 30;
const TOGGLE_SLOP = { top: 7, bottom: 7, left: 8, right: 24 };

const fullLine: ViewStyle = { width: '100%' };
const lastLine: ViewStyle = { width: '60%' };

const getStyles = (colors: ThemeColors) => ({
  block: { paddingHorizontal: SIDE_PADDING, minHeight: MIN_LINES * LINE_HEIGHT + TOGGLE_HEIGHT },
  placeholder: { paddingHorizontal: SIDE_PADDING, paddingBottom: TOGGLE_HEIGHT },
  toggle: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: TOGGLE_HEIGHT,
  } satisfies ViewStyle,
  toggleText: { color: colors['primary-color'] },
});

/** A long text, folded until the user opens it. */
export const DescriptionCellView = ({ value, placeholderLines = MIN_LINES }: CellViewProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const [isExpanded, setExpanded] = useState(false);
  if (!validateDataLoaded(value)) {
    return (
      <View style={styles.placeholder}>
        {Array.from({ length: placeholderLines }, (_, index) => (
          <CellLoading
            key={index}
            lineHeight={LINE_HEIGHT}
            shimmerStyle={index < placeholderLines - 1 ? fullLine : lastLine}
          />
        ))}
      </View>
    );
  }
  return (
    <View style={styles.block}>
      <UIText numberOfLines={isExpanded ? undefined : FOLDED_LINES} type={UITextType.R12_H16}>
        {value}
      </UIText>
      {value !== TABLES_NO_VALUE && (
        <Pressable
          aria-expanded={isExpanded}
          hitSlop={TOGGLE_SLOP}
          onPress={() => setExpanded(!isExpanded)}
          role="button"
          style={styles.toggle}
        >
          <UIText style={styles.toggleText} type={UITextType.B11_H14}>
            {t(isExpanded ? 'common:less' : 'common:more')}
          </UIText>
        </Pressable>
      )}
    </View>
  );
};
