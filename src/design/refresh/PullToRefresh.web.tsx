import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { Spinner } from '../loaders/Spinner';
import type { PullToRefreshProps } from './pullToRefreshProps';

const fill: ViewStyle = { flex: 1 };
/** Above the list, not over it: rows have their own controls at the right. */
const bar: ViewStyle = { height: 32, paddingHorizontal: 16, alignItems: 'flex-end' };

/** Lets a list be reloaded: by a pull on phones, by a small button in the browser. */
export const PullToRefresh = ({ isRefreshing, onRefresh, children }: PullToRefreshProps) => {
  const { t } = useTranslation();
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
            <Spinner size={16} />
          ) : (
            <Icon icon="faRegularArrowRotateRight" size="XL" textTheme="Secondary" />
          )}
        </Flex>
      </View>
      {children()}
    </View>
  );
};
