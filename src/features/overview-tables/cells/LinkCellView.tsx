import { Pressable, View, type ViewStyle } from 'react-native';
import { openLink } from '../../../core/platform/openLink';
import { useTheme } from '../../../design/hooks/useTheme';
import { pressOnKey } from '../../../design/layout/pressOnKey';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import type { ThemeColors } from '../../../design/theme/colors';
import { TABLES_NO_VALUE } from '../cellValue';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';

const HAS_SCHEME = /^https?:\/\//i;

const getStyles = (colors: ThemeColors) => ({
  block: { alignItems: 'flex-end', paddingTop: 2 } satisfies ViewStyle,
  link: { maxWidth: '100%', paddingVertical: 7 } satisfies ViewStyle,
  text: { color: colors['primary-color'] },
});

/** A website. The service sends some with their scheme and some without. */
export const LinkCellView = ({ value }: CellViewProps) => {
  const { styles } = useTheme(getStyles);
  const site = String(value);
  const open = () => void openLink(HAS_SCHEME.test(site) ? site : `https://${site}`);
  return (
    <View style={styles.block}>
      <CellLoading value={value}>
        {value === TABLES_NO_VALUE ? (
          <UIText type={UITextType.M13_H18}>{value}</UIText>
        ) : (
          <Pressable {...pressOnKey('link', open)} onPress={open} role="link" style={styles.link}>
            <UIText numberOfLines={1} style={styles.text} type={UITextType.M13_H18}>
              {value}
            </UIText>
          </Pressable>
        )}
      </CellLoading>
    </View>
  );
};
