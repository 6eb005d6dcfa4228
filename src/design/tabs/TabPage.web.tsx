import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

interface TabPageProps {
  isCurrent: boolean;
  children?: ReactNode;
}

const fill = { flex: 1 };

/** The Tab key must not lead into the pages beside the current one. */
export const TabPage = ({ isCurrent, children }: TabPageProps) => {
  const page = useRef<View>(null);
  useLayoutEffect(() => {
    (page.current as unknown as HTMLElement).inert = !isCurrent;
  }, [isCurrent]);
  return (
    <View ref={page} style={fill}>
      {children}
    </View>
  );
};
