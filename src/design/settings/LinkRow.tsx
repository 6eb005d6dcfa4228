import { IconSettingsRow, type IconSettingsRowProps } from './IconSettingsRow';

/** A row that leads to another screen or page. */
export const LinkRow = (props: Omit<IconSettingsRowProps, 'rightIcon'>) => (
  <IconSettingsRow {...props} rightIcon="faSolidChevronRight" />
);
