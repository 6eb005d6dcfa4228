import type { ReactElement } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import type { ThemeColors } from '../../design/theme/colors';
import { GuardedScreen, type NoticeProps } from './GuardedScreen';

const getStyles = (colors: ThemeColors) => ({
  page: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/** With a header of its own: the screen has drawn none, or can no longer serve it. */
const PageNotice = ({ title, children }: NoticeProps) => {
  const { styles } = useTheme(getStyles);
  useScreenHeader({ theme: 'Primary', title }, [title]);
  return <View style={styles.page}>{children}</View>;
};

interface PageLayoutProps {
  route: { name: string };
  children: ReactElement;
}

/** The `screenLayout` of every stack of pages. */
export const guardedPageLayout = ({ route, children }: PageLayoutProps) => (
  <GuardedScreen Notice={PageNotice} name={route.name}>
    {children}
  </GuardedScreen>
);
