import type { ReactNode } from 'react';
import { View } from 'react-native';

interface TabPageProps {
  isCurrent: boolean;
  isShown?: boolean;
  children?: ReactNode;
}

const fill = { flex: 1 };

export const TabPage = ({ children }: TabPageProps) => <View style={fill}>{children}</View>;
