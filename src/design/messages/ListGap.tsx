import { View } from 'react-native';

const gap = { height: 8 };

/** The space between the sections of a list, or between cards. */
export const ListGap = () => <View style={gap} />;
