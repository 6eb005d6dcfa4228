import { Linking } from 'react-native';

/** The link that opened the app, if one did. */
export const getLaunchLink = () => Linking.getInitialURL();
