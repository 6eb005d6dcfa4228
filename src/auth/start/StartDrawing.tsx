import { Rect, Svg } from 'react-native-svg';

const BAR = 36;
const GAP = 12;
/** A market that goes up, with a step back now and then. */
const HEIGHTS = [280, 340, 310, 390, 460, 420, 500, 580, 540, 660];
const WIDTH = HEIGHTS.length * (BAR + GAP) - GAP;
const HEIGHT = Math.max(...HEIGHTS);

export const StartDrawing = ({ color }: { color: string }) => (
  <Svg height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} width={WIDTH}>
    {HEIGHTS.map((height, index) => (
      <Rect
        fill={color}
        height={height + 8}
        key={height}
        rx={8}
        width={BAR}
        x={index * (BAR + GAP)}
        y={HEIGHT - height}
      />
    ))}
  </Svg>
);
