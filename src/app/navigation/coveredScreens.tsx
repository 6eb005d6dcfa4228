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

/** A `screenLayout` that keeps the focus from the screens behind the one in front. */
export const inertWhenCovered = ({ route, children }: ScreenLayoutProps) => (
  <ScreenLayout isSeenBehind route={route}>
    {children}
  </ScreenLayout>
);

/** The same where the one in front hides them, so that browsers need not paint them. */
export const hiddenWhenCovered = ({ route, children }: ScreenLayoutProps) => (
  <ScreenLayout isSeenBehind={false} route={route}>
    {children}
  </ScreenLayout>
);
