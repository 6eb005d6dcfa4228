import type { IconDefinition } from '@fortawesome/free-solid-svg-icons';
import type { IconWeight } from 'phosphor-react-native';
import type { ComponentType } from 'react';
import { View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { PhosphorIcon } from './phosphorIcons';

interface IconDrawingProps {
  size: number;
  /** Without it the drawing keeps its own colour. */
  color?: string;
}
export type IconDrawing = ComponentType<IconDrawingProps>;

/** Phosphor leaves a wide margin around its drawings; this cuts it to that of the others. */
const PHOSPHOR_VIEW_BOX = '20 20 216 216';

const styles = { dot: { position: 'absolute', top: 0, left: 0 } satisfies ViewStyle };

export const fontAwesome = ({ icon: [width, height, , , path] }: IconDefinition): IconDrawing => {
  const viewBox = `0 0 ${width} ${height}`;
  const d = Array.isArray(path) ? path.join(' ') : path;
  const FontAwesomeDrawing = ({ size, color }: IconDrawingProps) => (
    <Svg height={size} viewBox={viewBox} width={size}>
      <Path d={d} fill={color} />
    </Svg>
  );
  return FontAwesomeDrawing;
};

/** The few that reach further out bring a view box of their own. */
export const phosphor = (
  Drawing: PhosphorIcon,
  weight: IconWeight,
  viewBox = PHOSPHOR_VIEW_BOX,
): IconDrawing => {
  const PhosphorDrawing = ({ size, color }: IconDrawingProps) => (
    <Drawing color={color} size={size} viewBox={viewBox} weight={weight} />
  );
  return PhosphorDrawing;
};

/** The same with a filled dot at the upper right. */
export const phosphorWithDot = (Drawing: PhosphorIcon, weight: IconWeight): IconDrawing => {
  const Plain = phosphor(Drawing, weight);
  const DottedDrawing = ({ size, color }: IconDrawingProps) => (
    <View>
      <Plain color={color} size={size} />
      <View style={styles.dot}>
        <Svg height={size} viewBox={PHOSPHOR_VIEW_BOX} width={size}>
          <Circle cx={196} cy={60} fill={color} r={36} />
        </Svg>
      </View>
    </View>
  );
  return DottedDrawing;
};
