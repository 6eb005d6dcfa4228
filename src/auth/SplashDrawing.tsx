import { Path, Svg } from 'react-native-svg';

/** The app's letter, its right stem an arrow that points up. */
export const SplashDrawing = ({ color }: { color: string }) => (
  <Svg fill="none" height={112} viewBox="4 0 100 112" width={100}>
    <Path
      d="M14 12v52a32 32 0 0 0 64 0V18M62 32l16-18 16 18"
      stroke={color}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={10}
    />
  </Svg>
);
