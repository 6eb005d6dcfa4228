/** The system's own pager. */
export { TabView as PageView } from 'react-native-tab-view';
