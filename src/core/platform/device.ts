import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Dimensions, Platform } from 'react-native';

import { isTablet } from './isTablet';

export { isTablet };

/** In the browser neither holds. */
export const isIOS = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';

const { width, height } = Dimensions.get('window');

/**
 * The window as it was at start. On phones it stands upright, though they may have been held
 * sideways at that moment.
 */
export const screen =
  (isIOS || isAndroid) && !isTablet
    ? { width: Math.min(width, height), height: Math.max(width, height) }
    : { width, height };

/** A browser knows its system alone. */
export const getDeviceName = () => Device.deviceName || Device.modelName || Device.osName || '';
export const getDeviceBrand = () => Device.brand ?? '';
export const getDeviceModel = () => Device.modelName ?? '';
export const getOSName = () => Device.osName ?? '';
export const getOSVersion = () => Device.osVersion ?? '';

/*
 * Three version texts, never to be mixed: the bare one for people ("1.0.0"), the one with the build
 * number that tells two builds apart ("1.0.0.1"), and the build setting APP_VERSION, which alone is
 * compared with the list of builds that may still run.
 */
export const getBareAppVersion = () =>
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';

/** A browser has no native build, and of the project's settings it gets none for phones. */
export const getBuildNumber = () =>
  String(Application.nativeBuildVersion ?? Constants.expoConfig?.extra?.buildNumber ?? '');

export const getAppVersion = () =>
  [getBareAppVersion(), getBuildNumber()].filter(Boolean).join('.');

export const isUpdateRequired = (allowlist?: readonly string[]) => {
  const version = process.env.EXPO_PUBLIC_APP_VERSION;
  return !!allowlist && !!version && !allowlist.includes(version);
};
