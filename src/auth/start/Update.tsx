import { useTranslation } from 'react-i18next';
import { Linking, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ValueOf } from '../../core/model/types';
import { isAndroid } from '../../core/platform/device';
import { UIButton } from '../../design/button/UIButton';
import { useTheme } from '../../design/hooks/useTheme';
import { Icon } from '../../design/icon/Icon';
import { UIText } from '../../design/text/UIText';
import type { ThemeColors } from '../../design/theme/colors';
import { UIStatusBar } from '../../design/theme/UIStatusBar';
import { isProd } from '../../services/environment';

/** Each value is also the key of the store's name in the texts. */
export const UpdateStore = {
  PlayStore: 'play_store',
  AppStore: 'app_store',
  Firebase: 'firebase',
} as const;
export type UpdateStore = ValueOf<typeof UpdateStore>;

const ADDRESSES: Record<UpdateStore, string> = {
  play_store: process.env.EXPO_PUBLIC_PLAY_STORE_URL ?? '',
  app_store: process.env.EXPO_PUBLIC_APP_STORE_URL ?? '',
  firebase: process.env.EXPO_PUBLIC_FIREBASE_DISTRIBUTION_URL ?? '',
};

const getStore = () => {
  if (!isProd) return UpdateStore.Firebase;
  return isAndroid ? UpdateStore.PlayStore : UpdateStore.AppStore;
};
const store = getStore();
const address = ADDRESSES[store];

const getStyles = (colors: ThemeColors) => {
  const text: TextStyle = { color: colors['text-primary'], textAlign: 'center' };
  const part: ViewStyle = { alignItems: 'center', gap: 10, paddingHorizontal: 24 };
  return {
    screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
    news: { ...part, flex: 2, justifyContent: 'center' } satisfies ViewStyle,
    download: { ...part, flex: 1, justifyContent: 'flex-end' } satisfies ViewStyle,
    button: { alignSelf: 'stretch' } satisfies ViewStyle,
    text,
  };
};

/** Takes the place of the whole app when this build may no longer run. */
export const Update = () => {
  const { t } = useTranslation('update');
  const { styles, theme } = useTheme(getStyles);
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + 16 }]}>
      <UIStatusBar backgroundColor={theme.colors['primary-background']} />
      <View style={styles.news}>
        <Icon icon="faSolidDownload" size="HUGE" textTheme="Dim" />
        <UIText aria-level={1} role="heading" style={styles.text} type="B24_H32">
          {t('title')}
        </UIText>
        <UIText style={styles.text} type="M13_H18">
          {t('message')}
        </UIText>
      </View>
      <View style={styles.download}>
        <UIText style={styles.text} type="M13_H18">
          {t('download_message', { store })}
        </UIText>
        {!!address && (
          <UIButton
            containerStyle={styles.button}
            onPress={() => void Linking.openURL(address).catch(() => undefined)}
            title={t('download_action')}
            type="btn-1"
          />
        )}
      </View>
    </View>
  );
};
