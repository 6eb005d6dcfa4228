import { Asset } from 'expo-asset';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, type ImageStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TopNavigationStatusBar } from '../../design/header/TopNavigationStatusBar';
import { useTheme } from '../../design/hooks/useTheme';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { isDarkTheme } from '../../design/theme/themes';
import { MAX_TITLE_SCALE } from '../forms/FormParts';
import { FooterContent } from './FooterContent';
import { StartDrawing } from './StartDrawing';

const CARD_RADIUS = 32;
/** Between the card's bottom edge and the safe area's, and between picture and card. */
const CARD_GAP = 20;

/* Both read the theme: call them while a component renders. */

/* eslint-disable react-hooks/rules-of-hooks */
export const getImage = (): number =>
  isDarkTheme(useTheme().theme.name)
    ? require('../../../assets/img/movers-screen-snapshot-dark.png')
    : require('../../../assets/img/movers-screen-snapshot.png');

export const getImageSize = () => {
  const { width, height } = Asset.fromModule(getImage());
  return { width: width ?? 0, height: height ?? 0 };
};
/* eslint-enable react-hooks/rules-of-hooks */

const getStyles = (colors: ThemeColors) => ({
  screen: {
    flex: 1,
    justifyContent: 'space-between',
    overflow: 'hidden',
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
  title: { alignItems: 'center', paddingHorizontal: 24, paddingTop: 24 } satisfies ViewStyle,
  drawing: { position: 'absolute', right: 0, bottom: 0 } satisfies ViewStyle,
  card: {
    position: 'absolute',
    alignSelf: 'center',
    borderRadius: CARD_RADIUS,
    backgroundColor: colors['primary-background'],
    boxShadow: '0 8px 32px rgba(0, 0, 0, 0.2)',
  } satisfies ViewStyle,
  image: { borderRadius: CARD_RADIUS } satisfies ImageStyle,
});

/** The first screen of who is not signed in. */
export const Start = () => {
  const { t } = useTranslation();
  const { styles, theme } = useTheme(getStyles);
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const natural = getImageSize();
  const [titleEnd, setTitleEnd] = useState(0);
  // The system's areas push title and card towards each other; on a small phone they would meet.
  const room = Math.max(0, window.height - titleEnd - bottom - 2 * CARD_GAP);
  const height = Math.min(0.7 * window.height, natural.height, room);
  const size = { height, width: (height * natural.width) / natural.height };
  return (
    <View style={styles.screen}>
      {/* First, so that both lie below the texts where the screen is small. */}
      <View aria-hidden style={styles.drawing}>
        <StartDrawing color={isDarkTheme(theme.name) ? '#353b43' : '#e6e6e7'} />
      </View>
      <View
        aria-hidden
        style={[
          styles.card,
          { bottom: bottom + CARD_GAP, width: size.width, height: size.height + CARD_GAP },
        ]}
      >
        <Image resizeMode="contain" source={getImage()} style={[styles.image, size]} />
      </View>
      <View onLayout={({ nativeEvent }) => setTitleEnd(nativeEvent.layout.height)}>
        <TopNavigationStatusBar theme="Primary" />
        <View style={styles.title}>
          <TextLabel
            aria-level={1}
            fontWeight="Medium"
            maxFontSizeMultiplier={MAX_TITLE_SCALE}
            role="heading"
            size="HERO"
            textAlign="Center"
          >
            {t('start:title')}
          </TextLabel>
        </View>
      </View>
      <View>
        <FooterContent />
      </View>
    </View>
  );
};
