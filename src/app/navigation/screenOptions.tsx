import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import {
  CardStyleInterpolators,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import { isIOS, isTablet } from '../../core/platform/device';
import { Icon } from '../../design/icon/Icon';
import type { AppTheme } from '../../design/theme/themes';
import { DEFAULT_SLIDE_UP_VERTICAL, MODAL_OPACITY_LEVEL } from '../../design/tokens/layout';
import { navMenuItems, type NavTab } from '../../design/tokens/navMenuItems';
import { FONT_WEIGHTS } from '../../design/tokens/tokens';

/** A screen that slides up over the one below, which stays visible behind it. */
export const modalScreenOptions = (): StackNavigationOptions => ({
  gestureEnabled: true,
  gestureDirection: 'vertical',
  gestureResponseDistance: DEFAULT_SLIDE_UP_VERTICAL,
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
  cardOverlayEnabled: true,
  transitionSpec: TransitionPresets.ModalSlideFromBottomIOS.transitionSpec,
  cardStyleInterpolator: card => ({
    ...CardStyleInterpolators.forVerticalIOS(card),
    overlayStyle: {
      opacity: card.current.progress.interpolate({
        inputRange: [0, 1],
        outputRange: [0, MODAL_OPACITY_LEVEL],
        extrapolate: 'clamp',
      }),
    },
  }),
});

/**
 * The library takes a height as the whole, the system's area included. The heights for iOS allow
 * for its home indicator; Android's area is anything from nothing to a row of buttons.
 */
const getTabBarHeight = (bottomInset: number) => {
  if (isIOS) return isTablet ? 75 : 85;
  return (isTablet ? 55 : 65) + bottomInset;
};

/** How far the label stands above its usual place on a phone. */
const LABEL_SHIFT = isIOS ? 5 : 10;

export const bottomTabBarOptions = (
  { colors }: AppTheme,
  bottomInset: number,
): BottomTabNavigationOptions => ({
  headerShown: false,
  lazy: true,
  tabBarAllowFontScaling: false,
  // By itself the bar goes by the window, which lies on its side in a low browser window too.
  tabBarLabelPosition: isTablet ? undefined : 'below-icon',
  tabBarActiveTintColor: colors['text-primary'],
  tabBarInactiveTintColor: colors['text-secondary'],
  tabBarLabelStyle: { ...FONT_WEIGHTS.Medium, ...(!isTablet && { top: -LABEL_SHIFT }) },
  // The icon gives way to the label, which would cover its lower edge otherwise.
  tabBarIconStyle: isTablet ? undefined : { flex: 1, height: 'auto', marginBottom: LABEL_SHIFT },
  tabBarStyle: {
    borderTopWidth: 1,
    borderTopColor: colors['primary-background-hover'],
    backgroundColor: colors['primary-background'],
    height: getTabBarHeight(bottomInset),
  },
});

export const bottomTabOptions = (tab: NavTab): BottomTabNavigationOptions => {
  const { label, defaultIcon, activeIcon } = navMenuItems[tab];
  return {
    tabBarLabel: label,
    tabBarIcon: ({ focused, color }) => (
      <Icon icon={focused ? activeIcon : defaultIcon} size="XXXXL" color={color} />
    ),
  };
};
