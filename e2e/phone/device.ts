export interface Device {
  system: 'android' | 'ios';
  width: number;
  height: number;
  /** What the system covers with its bars. */
  insets: { top: number; bottom: number; left: number; right: number };
  /** Pixels in a point. */
  scale: number;
  /** The text size that the user has chosen in the system's settings. */
  fontScale: number;
  isTablet: boolean;
  colorScheme: 'light' | 'dark';
}
