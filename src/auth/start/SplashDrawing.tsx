import { Path, Svg } from 'react-native-svg';
import { SPLASH_SHAPE } from './splashShape';

const { width, height, viewBox, path, strokeWidth } = SPLASH_SHAPE;

export const SplashDrawing = ({ color }: { color: string }) => (
  <Svg fill="none" height={height} viewBox={viewBox} width={width}>
    <Path
      d={path}
      stroke={color}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={strokeWidth}
    />
  </Svg>
);
