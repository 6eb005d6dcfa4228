import type { FontAwesomeIcons } from '../design/tokens/fontAwesomeIcons';
import { action } from './actionLog';
import { BOOLEAN, ICON, TEXT } from './stories';

/* What the stories of settings rows share. */

const pressRow = action('Row pressed');

/** A row without a handler reacts to nothing. */
export const getRowPress = (isTouchable: boolean) => (isTouchable ? pressRow : undefined);

export interface RowArgs {
  leftIcon?: FontAwesomeIcons;
  label: string;
  isTouchable: boolean;
}
export const ROW_ARGS: RowArgs = {
  leftIcon: 'faSolidCircleUser',
  label: 'Lorem ipsum dolor sit amet',
  isTouchable: true,
};
export const ROW_ARG_TYPES = { leftIcon: ICON, label: TEXT, isTouchable: BOOLEAN };
