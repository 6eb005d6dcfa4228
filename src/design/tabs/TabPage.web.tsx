import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

interface TabPageProps {
  isCurrent: boolean;
  /** False where nobody sees the page: the browser would else paint it with all others. */
  isShown?: boolean;
  children?: ReactNode;
}

const fill = { flex: 1 };
const hidden = { display: 'none' } as const;

/** The Tab key must not lead into the pages beside the current one. */
export const TabPage = ({ isCurrent, isShown = true, children }: TabPageProps) => {
  const page = useRef<View>(null);
  useLayoutEffect(() => {
    (page.current as unknown as HTMLElement).inert = !isCurrent;
  }, [isCurrent]);
  return (
    <View ref={page} style={[fill, !isShown && hidden]}>
      {children}
    </View>
  );
};
