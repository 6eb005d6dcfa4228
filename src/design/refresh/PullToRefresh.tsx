import { RefreshControl } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import type { PullToRefreshProps } from './pullToRefreshProps';

/** Lets a list be reloaded: by a pull on phones, by a small button in the browser. */
export const PullToRefresh = ({ isRefreshing, onRefresh, children }: PullToRefreshProps) => {
  const { colors } = useTheme().theme;
  return children(
    <RefreshControl
      colors={[colors['primary-color']]}
      onRefresh={onRefresh}
      progressBackgroundColor={colors['primary-background']}
      refreshing={isRefreshing}
      tintColor={colors['primary-color']}
    />,
  );
};
