import NetInfo from '@react-native-community/netinfo';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { animateLayout } from '../core/platform/animateLayout';
import { isIOS } from '../core/platform/device';
import { useTheme } from '../design/hooks/useTheme';
import { UIText } from '../design/text/UIText';
import type { ThemeColors } from '../design/theme/colors';
import { SIDE_PADDING } from '../design/tokens/layout';

const getStyles = (colors: ThemeColors) => ({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 999,
    pointerEvents: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SIDE_PADDING,
    paddingBottom: SIDE_PADDING,
    backgroundColor: colors['error-background-hover'],
  } satisfies ViewStyle,
  text: { color: colors['error-text'] },
});

/** Of the text's style. */
const LINE_HEIGHT = 18;

/**
 * Says so at the top of every screen while the internet cannot be reached. The screens below take
 * the banner for a part of the system's status bar, and so keep their own top bar clear of it.
 */
export const UIConnectionMessage = ({ children }: { children: ReactNode }) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const insets = useSafeAreaInsets();
  const [isOffline, setIsOffline] = useState(false);

  useEffect(
    () =>
      NetInfo.addEventListener(({ isInternetReachable }) => {
        // Each failed load lets it be found out anew. The banner stays meanwhile.
        if (typeof isInternetReachable !== 'boolean') return;
        animateLayout();
        setIsOffline(!isInternetReachable);
      }),
    [],
  );

  const paddingTop = insets.top + (isIOS ? 0 : SIDE_PADDING);
  const top = isOffline ? paddingTop + LINE_HEIGHT + SIDE_PADDING : insets.top;
  const insetsBelow = useMemo(() => ({ ...insets, top }), [insets, top]);
  return (
    <>
      {isOffline && (
        <View role="alert" style={[styles.banner, { paddingTop }]}>
          <UIText type="B14_H18" style={styles.text}>
            {t('no_internet_connection')}
          </UIText>
        </View>
      )}
      <SafeAreaInsetsContext value={insetsBelow}>{children}</SafeAreaInsetsContext>
    </>
  );
};
