import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { hasLoadFailed } from '../../core/store/failedLoads';
import { repeatFailedLoads } from '../../core/store/userRecords';
import { Button } from '../../design/button/Button';
import { TopNavigationStatusBar } from '../../design/header/TopNavigationStatusBar';
import { useTheme } from '../../design/hooks/useTheme';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';
import { SplashDrawing } from './SplashDrawing';
import { SPLASH_SHAPE } from './splashShape';

const getStyles = (colors: ThemeColors) => ({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
    backgroundColor: colors['secondary-background'],
  },
});

/**
 * The drawing on its ground. Needs nothing around it, so it can show before anything else. It stands
 * in the middle of the whole window, whatever the insets: there the system's launch screen has it.
 */
export const SplashGround = () => {
  const { styles, theme } = useTheme(getStyles);
  return (
    <View style={styles.screen}>
      <SplashDrawing color={theme.colors['fixed-white']} />
    </View>
  );
};

/** Below the drawing, which stays in its place. */
const failure: ViewStyle = {
  position: 'absolute',
  top: '50%',
  alignSelf: 'center',
  alignItems: 'center',
  gap: 16,
  marginTop: SPLASH_SHAPE.height / 2 + 40,
};

/** A start that has failed would leave the user here for ever. */
const RepeatButton = () => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasFailed = useSelector(hasLoadFailed('device'));
  if (!hasFailed) return null;
  return (
    <View style={failure}>
      <TextLabel size="L" textTheme="FixedWhite">
        {t('common:error_message')}
      </TextLabel>
      <Button onPress={() => dispatch(repeatFailedLoads())} theme="fixedWhite">
        {t('common:reload')}
      </Button>
    </View>
  );
};

/** Shows until the app has started. */
export const Splash = () => (
  <>
    <SplashGround />
    <RepeatButton />
    <TopNavigationStatusBar theme="Secondary" />
  </>
);
