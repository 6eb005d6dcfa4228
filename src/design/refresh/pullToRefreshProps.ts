import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

export interface PullToRefreshProps {
  isRefreshing: boolean;
  onRefresh: () => void;
  /** Draws the list with the control that it is given. */
  children: (refreshControl?: ReactElement<RefreshControlProps>) => ReactElement;
}
