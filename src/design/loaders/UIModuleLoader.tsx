/*
 * Shows either its children or a centred spinner with two lines of text. While `loading` is true
 * the children are not rendered at all, so they lose their state and mount anew afterwards.
 * Without the prop they show at once.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { UIText } from '../text/UIText';
import type { ThemeColors } from '../theme/colors';
import { CONTAINER_PADDING_HORIZONTAL, SIDE_PADDING } from '../tokens/layout';
import { Spinner } from './Spinner';

interface UIModuleLoaderProps {
  loading?: boolean;
  /**
   * Laid over the container's own style, so it can change the height or the centring. It has no
   * effect once loading is over.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Takes the colours because the quotation's depends on the theme. The `as const` keeps `textAlign`
 * from widening to `string`, which a text style would not accept.
 */
const getStyles = (colors: ThemeColors) => ({
  container: { height: '100%', alignItems: 'center', justifyContent: 'center' } satisfies ViewStyle,
  spinner: { marginBottom: 10 },
  quotation: {
    marginTop: 10,
    paddingHorizontal: SIDE_PADDING + CONTAINER_PADDING_HORIZONTAL,
  },
  quotationText: { textAlign: 'center' as const, color: colors['text-placeholder'] },
});

/** Stands in for a whole screen or tab while its data loads. */
export const UIModuleLoader = ({ loading = false, style, children }: UIModuleLoaderProps) => {
  const { t } = useTranslation();
  // The hooks stand before the early return, since React needs the same ones at each render,
  // whether loading or not.
  const { styles } = useTheme(getStyles);
  if (!loading) return children;
  return (
    <View style={[styles.container, style]}>
      <Spinner size="large" style={styles.spinner} />
      <UIText type="B14_H18">{t('common:loader_placeholder')}</UIText>
      <View style={styles.quotation}>
        <UIText style={styles.quotationText} type="L11_H14">
          {t('common:loader_quotation')}
        </UIText>
      </View>
    </View>
  );
};
