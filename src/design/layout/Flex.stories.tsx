/*
 * A catalogue page with a framed box whose four corners can be set one by one. Each corner offers
 * the `Radius` tokens and starts at `Radius.S`; the story turns the four values into whole numbers
 * and hands them to `Flex` clockwise from the top left.
 */
import { defineStory, enumArgType } from '../../catalogue/stories';
import { useTheme } from '../hooks/useTheme';
import { TextLabel } from '../text/TextLabel';
import { Radius } from '../tokens/tokens';
import { Flex } from './Flex';

interface RadiusArgs {
  topLeft: number;
  topRight: number;
  bottomRight: number;
  bottomLeft: number;
}

const RADIUS = enumArgType(Radius);
/**
 * Drops fractions, so 12.7 gives 12, and turns anything that is not a number into 0, which `NaN`
 * would otherwise pass on.
 */
const toRadius = (value: number) => Math.trunc(value) || 0;

const FlexStory = ({ topLeft, topRight, bottomRight, bottomLeft }: RadiusArgs) => {
  const { colors } = useTheme().theme;
  return (
    <Flex
      padding={16}
      radius={[toRadius(topLeft), toRadius(topRight), toRadius(bottomRight), toRadius(bottomLeft)]}
      style={{ borderWidth: 1, borderColor: colors['text-primary'] }}
    >
      <TextLabel size="M">Lorem ipsum</TextLabel>
    </Flex>
  );
};

export default defineStory({
  title: 'Layout',
  name: 'Flex (Radius)',
  component: FlexStory,
  args: {
    topLeft: Radius.S,
    topRight: Radius.S,
    bottomRight: Radius.S,
    bottomLeft: Radius.S,
  },
  argTypes: { topLeft: RADIUS, topRight: RADIUS, bottomRight: RADIUS, bottomLeft: RADIUS },
});
