import { LinearGradient } from 'expo-linear-gradient';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '../../core/navigation/navigator';
import { PublicStackRoutes } from '../../core/navigation/routes';
import { Button } from '../../design/button/Button';
import { useTheme } from '../../design/hooks/useTheme';
import { isDarkTheme } from '../../design/theme/themes';
import { isProd } from '../../services/environment';
import { CatalogueLink } from './CatalogueLink';
import { EnvironmentSelector } from './EnvironmentSelector';

const gradient: ViewStyle = { position: 'absolute', left: 0, bottom: 0 };
const content: ViewStyle = { gap: 12, paddingHorizontal: 16 };
/** Where the picture behind has faded away. The developers' controls need more room. */
const FADED_AT = isProd ? 0.6 : 0.5;

export const FooterContent = () => {
  const { t } = useTranslation();
  const { name, colors } = useTheme().theme;
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // A plain "transparent" is a transparent black, which greys a light ground.
  const transparent = isDarkTheme(name) ? 'transparent' : '#ffffff00';
  return (
    <>
      <LinearGradient
        colors={[transparent, colors['primary-background']]}
        locations={[0, FADED_AT]}
        pointerEvents="none"
        style={[gradient, { width, height: height / 2 }]}
      />
      <View style={[content, { paddingBottom: bottom + 16 }]}>
        {!isProd && <EnvironmentSelector />}
        <Button
          fullWidth
          onPress={() => navigate(PublicStackRoutes.SignUp)}
          size="large"
          theme="primary"
        >
          {t('start:sign_up_btn')}
        </Button>
        <Button
          fullWidth
          onPress={() => navigate(PublicStackRoutes.LogInEmail)}
          size="large"
          theme="secondary"
        >
          {t('start:sign_in_btn')}
        </Button>
        {!isProd && <CatalogueLink />}
      </View>
    </>
  );
};
