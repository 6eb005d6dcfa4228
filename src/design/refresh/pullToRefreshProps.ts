import type { ReactElement } from 'react';

export interface PullToRefreshProps {
  isRefreshing: boolean;
  onRefresh: () => void;
  /** Draws the list with the control that it is given. */
  children: (refreshControl?: ReactElement<object>) => ReactElement;
}
