import { useNavigationState } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { TabPage } from '../../design/tabs/TabPage';

export interface ScreenLayoutProps {
  route: { key: string; name: string };
  children: ReactElement;
}

const ScreenLayout = ({
  route,
  children,
  isSeenBehind,
}: ScreenLayoutProps & { isSeenBehind: boolean }) => {
  const isCurrent = useNavigationState(({ routes, index }) => routes[index].key === route.key);
  return (
    <TabPage isCurrent={isCurrent} isShown={isCurrent || isSeenBehind}>
      {children}
    </TabPage>
  );
};

/** The `screenLayout` where the screens behind the one in front stay in sight. */
export const screenLayout = ({ route, children }: ScreenLayoutProps) => (
  <ScreenLayout isSeenBehind route={route}>
    {children}
  </ScreenLayout>
);

/** The same where the one in front covers them. */
export const tabLayout = ({ route, children }: ScreenLayoutProps) => (
  <ScreenLayout isSeenBehind={false} route={route}>
    {children}
  </ScreenLayout>
);
