import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ValueOf } from '../../core/model/types';
import type { ThemeColorName, ThemeColors } from '../theme/colors';
import { TextTheme } from '../tokens/tokens';

/** One page. Keys are unique in their list. */
export interface TabItem {
  key: string;
  title: string;
}

export const TabState = { INACTIVE: 'INACTIVE', PRESSED: 'PRESSED', ACTIVE: 'ACTIVE' } as const;
export type TabState = ValueOf<typeof TabState>;

const LOOKS: Readonly<Record<TabState, { background: ThemeColorName; label: TextTheme }>> = {
  INACTIVE: { background: 'primary-backdrop', label: TextTheme.Secondary },
  PRESSED: { background: 'primary-backdrop', label: TextTheme.Primary },
  ACTIVE: { background: 'text-primary', label: TextTheme.Reverse },
};

export const getTabState = (isPressed: boolean, isActive: boolean): TabState => {
  if (isPressed) return TabState.PRESSED;
  return isActive ? TabState.ACTIVE : TabState.INACTIVE;
};

export const getTabLabelTheme = (state: TabState) => LOOKS[state].label;

export const getTabTagStyles = (
  baseStyle: StyleProp<ViewStyle>,
  colors: ThemeColors,
  state: TabState,
): ViewStyle =>
  StyleSheet.flatten([baseStyle, { backgroundColor: colors[LOOKS[state].background] }]);
