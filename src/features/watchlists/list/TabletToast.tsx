import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Animated, Platform, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { animateLayout } from '../../../core/platform/animateLayout';
import { isTablet } from '../../../core/platform/device';
import { Banner, BannerTheme } from '../../../design/messages/Banner';

interface TabletToastProps {
  isVisible: boolean;
  /** Called once the banner has slid out. */
  onClose: () => void;
  onPress: () => void;
  /** Milliseconds for which a pop-up message shows. The banner stands clear of it so long. */
  withConcurrentPopupTimeout?: number;
}

const SLIDE_DISTANCE = 200;
const SLIDE_DURATION = 300;
/** The pop-up needs a moment to leave. */
const LIFT_MARGIN = 1000;

const frame: ViewStyle = { width: '100%', overflow: 'hidden' };
const resting: ViewStyle = { paddingTop: 8, paddingBottom: 8, paddingHorizontal: 16 };
const lifted: ViewStyle = { ...resting, paddingTop: 0, paddingBottom: 80 };

const useLift = (popupTimeout: number) => {
  const [isLifted, setLifted] = useState(false);
  // It runs on when the time-out goes back to 0.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  useEffect(() => {
    if (!popupTimeout) return;
    setLifted(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      animateLayout();
      setLifted(false);
    }, popupTimeout + LIFT_MARGIN);
  }, [popupTimeout]);
  return isLifted;
};

const slide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, {
    toValue,
    duration: SLIDE_DURATION,
    useNativeDriver: Platform.OS !== 'web',
  });

const SlidingBanner = ({ onClose, onPress, withConcurrentPopupTimeout = 0 }: TabletToastProps) => {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // The tab bar has left the system its room already.
  const isAboveTabBar = useContext(BottomTabBarHeightContext) !== undefined;
  const isLifted = useLift(withConcurrentPopupTimeout);
  const [offset] = useState(() => new Animated.Value(SLIDE_DISTANCE));
  useEffect(() => slide(offset, 0).start(), [offset]);
  const dismiss = () =>
    slide(offset, SLIDE_DISTANCE).start(({ finished }) => finished && onClose());
  return (
    <View style={[frame, { paddingBottom: isAboveTabBar ? 0 : bottom }]}>
      <Animated.View style={[isLifted ? lifted : resting, { transform: [{ translateY: offset }] }]}>
        <Banner
          ctaLabel={t('common:tablet_toast.cta')}
          icon="faSolidCircleInfo"
          message={t('common:tablet_toast.message')}
          onDismiss={dismiss}
          onPressCTA={onPress}
          theme={BannerTheme.High}
        />
      </Animated.View>
    </View>
  );
};

/** Offers the web app, on tablets alone. It stands below a screen's content and hides none of it. */
export const TabletToast = (props: TabletToastProps) =>
  isTablet && props.isVisible ? <SlidingBanner {...props} /> : null;
