/*
 * Shows the change pill in the catalogue with a size, a value and an inverted direction to play
 * with. The direction is worked out once and decides both the tint and the text colour, while the
 * number itself is written without its sign: -123.45 reads 123.45.
 */
import { BOOLEAN, defineStory, NUMBER, SIZE } from '../../../catalogue/stories';
import { getChangeDirection } from '../../../design/tokens/derive';
import type { Size } from '../../../design/tokens/sizes';
import { getTextTheme } from '../changeLooks';
import { ChangeIndicator } from './ChangeIndicator';

interface ChangeIndicatorArgs {
  size: Size;
  value: number;
  invertChangeDirection: boolean;
}

export default defineStory({
  title: 'Base',
  name: 'Change Indicator',
  component: ({ size, value, invertChangeDirection }: ChangeIndicatorArgs) => {
    const direction = getChangeDirection(value, invertChangeDirection);
    return (
      <ChangeIndicator
        changeDirection={direction}
        size={size}
        textTheme={getTextTheme(direction)}
        value={value}
      />
    );
  },
  args: { size: 'M', value: -123.45, invertChangeDirection: false },
  argTypes: { size: SIZE, value: NUMBER, invertChangeDirection: BOOLEAN },
});
