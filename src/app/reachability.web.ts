import NetInfo from '@react-native-community/netinfo';

/** A browser only knows whether it has a network. So the app's own address is asked. */
export const configureReachability = () =>
  NetInfo.configure({
    reachabilityUrl: '/',
    reachabilityMethod: 'HEAD',
    reachabilityTest: async ({ status }) => status === 200,
    useNativeReachability: false,
  });
