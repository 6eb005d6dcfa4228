import { useNavigationState } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { TabPage } from '../../design/tabs/TabPage';

export interface ScreenLayoutProps {
  route: { key: string; name: string };
  children: ReactElement;
}

const ScreenLayout = ({ route, children }: ScreenLayoutProps) => {
  const isCurrent = useNavigationState(({ routes, index }) => routes[index].key === route.key);
  return <TabPage isCurrent={isCurrent}>{children}</TabPage>;
};

/** The `screenLayout` where screens behind the one in front stay drawn. */
export const screenLayout = ({ route, children }: ScreenLayoutProps) => (
  <ScreenLayout route={route}>{children}</ScreenLayout>
);
