import type { ThemeColorName } from '../../design/theme/colors';
import type { FontAwesomeIcons } from '../../design/tokens/fontAwesomeIcons';
import { ChangeDirection, TextTheme } from '../../design/tokens/tokens';

interface ChangeLook {
  sign: string;
  textTheme: TextTheme;
  background: ThemeColorName;
  icon?: FontAwesomeIcons;
}

const LOOKS: Readonly<Record<ChangeDirection, ChangeLook>> = {
  [ChangeDirection.UP]: {
    sign: '+',
    textTheme: TextTheme.MarketUp,
    background: 'market-color-open-up-opacity',
    icon: 'faRegularArrowUp',
  },
  [ChangeDirection.DOWN]: {
    sign: '-',
    textTheme: TextTheme.MarketDown,
    background: 'market-color-closed-down-opacity',
    icon: 'faRegularArrowDown',
  },
  [ChangeDirection.UNCHANGED]: {
    sign: '+',
    textTheme: TextTheme.Secondary,
    background: 'shade-active',
  },
};

const getLook = (direction?: ChangeDirection) => direction && LOOKS[direction];

export const getSign = (direction?: ChangeDirection) => getLook(direction)?.sign;

export const getTextTheme = (direction?: ChangeDirection): TextTheme =>
  getLook(direction)?.textTheme ?? TextTheme.MarketUnchanged;

/** The arrow of a change; none for one that did not move. */
export const getIconName = (direction?: ChangeDirection) => getLook(direction)?.icon;

/** The tint of a change pill. */
export const getBackgroundName = (direction: ChangeDirection) => LOOKS[direction].background;
