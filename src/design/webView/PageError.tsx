import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LoadError } from '../messages/LoadError';

interface PageErrorProps {
  style?: StyleProp<ViewStyle>;
  onReload: () => void;
}

/** Stands in the place of a page that did not load. */
export const PageError = ({ style, onReload }: PageErrorProps) => (
  <View style={style}>
    <LoadError onReload={onReload} />
  </View>
);
