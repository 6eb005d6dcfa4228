import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SLIDER_FULL_HEIGHT } from './slideUpMeasures';

/** The height that a full-height sheet can use. */
export const useFullHeight = (subtractTopInset = true, subtractBottomInset = false) => {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return (
    height - SLIDER_FULL_HEIGHT - (subtractTopInset ? top : 0) - (subtractBottomInset ? bottom : 0)
  );
};
