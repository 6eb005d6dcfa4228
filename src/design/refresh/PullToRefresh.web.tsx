import { useTranslation } from 'react-i18next';
import { ActivityIndicator, View, type ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import type { ThemeColors } from '../theme/colors';
import { Radius } from '../tokens/tokens';
import type { PullToRefreshProps } from './pullToRefreshProps';

const SIZE = 36;

const getStyles = (colors: ThemeColors) => ({
  fill: { flex: 1 } satisfies ViewStyle,
  control: { position: 'absolute', right: 16, bottom: 16 } satisfies ViewStyle,
  button: {
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderColor: colors['primary-background-active'],
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
});

/** Lets a list be reloaded: by a pull on phones, by a small button in the browser. */
export const PullToRefresh = ({ isRefreshing, onRefresh, children }: PullToRefreshProps) => {
  const { t } = useTranslation();
  const { styles, theme } = useTheme(getStyles);
  return (
    <View style={styles.fill}>
      {children()}
      <View style={styles.control}>
        <Flex
          aria-busy={isRefreshing}
          aria-label={t('common:reload')}
          disabled={isRefreshing}
          justifyContent="center"
          onPress={onRefresh}
          radius={Radius.Full}
          style={styles.button}
        >
          {isRefreshing ? (
            <ActivityIndicator color={theme.colors['primary-color']} size="small" />
          ) : (
            <Icon icon="faRegularArrowRotateRight" size="XXL" textTheme="Secondary" />
          )}
        </Flex>
      </View>
    </View>
  );
};
