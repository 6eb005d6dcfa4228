import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const MINIMUM = 12;

/** Keeps the end of a list or sheet clear of the window's lower edge. */
export const UIBlankSpace = () => {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: bottom || MINIMUM }} />;
};
