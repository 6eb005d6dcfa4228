import { LayoutAnimation } from 'react-native';

/** Lets the next change of the layout slide into place. */
export const animateLayout = () =>
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
