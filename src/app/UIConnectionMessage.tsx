import NetInfo from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
    // It lies on the top bar, whose controls must stay usable.
    pointerEvents: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SIDE_PADDING,
    paddingBottom: SIDE_PADDING,
    backgroundColor: colors['error-background-hover'],
  } satisfies ViewStyle,
  text: { color: colors['error-text'] },
});

/** Says so at the top of every screen while the internet cannot be reached. */
export const UIConnectionMessage = () => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const { top } = useSafeAreaInsets();
  const [isOffline, setIsOffline] = useState(false);

  useEffect(
    () =>
      NetInfo.addEventListener(({ isInternetReachable }) => {
        animateLayout();
        // Unknown is not unreachable.
        setIsOffline(isInternetReachable === false);
      }),
    [],
  );

  if (!isOffline) return null;
  return (
    <View role="alert" style={[styles.banner, { paddingTop: top + (isIOS ? 0 : SIDE_PADDING) }]}>
      <UIText type="B14_H18" style={styles.text}>
        {t('no_internet_connection')}
      </UIText>
    </View>
  );
};
