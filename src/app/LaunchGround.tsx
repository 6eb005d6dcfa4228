import { useSelector } from 'react-redux';
import { SplashGround } from '../auth/start/Splash';
import { getApp, type RootState } from '../core/store/rootState';

/**
 * Lies under the app while it starts. The stored state, the insets and the navigator each take a
 * moment in which they draw nothing, and the bare window would flash up before the splash screen.
 */
export const LaunchGround = () =>
  useSelector((state: RootState) => getApp(state).isAppLoaded) ? null : <SplashGround />;
