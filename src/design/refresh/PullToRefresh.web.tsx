import { useTranslation } from 'react-i18next';
import { ActivityIndicator, View, type ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import type { PullToRefreshProps } from './pullToRefreshProps';

const fill: ViewStyle = { flex: 1 };
/** Above the list, not over it: rows have their own controls at the right. */
const bar: ViewStyle = { height: 32, paddingHorizontal: 16, alignItems: 'flex-end' };

/** Lets a list be reloaded: by a pull on phones, by a small button in the browser. */
export const PullToRefresh = ({ isRefreshing, onRefresh, children }: PullToRefreshProps) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  return (
    <View style={fill}>
      <View style={bar}>
        <Flex
          aria-busy={isRefreshing}
          aria-label={t('common:reload')}
          disabled={isRefreshing}
          onPress={onRefresh}
          padding={[8, 2]}
        >
          {isRefreshing ? (
            <ActivityIndicator color={colors['primary-color']} size={16} />
          ) : (
            <Icon icon="faRegularArrowRotateRight" size="XL" textTheme="Secondary" />
          )}
        </Flex>
      </View>
      {children()}
    </View>
  );
};
