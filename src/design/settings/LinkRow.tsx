import { IconSettingsRow } from '../../design/settings/IconSettingsRow';
import type { SettingsRowProps } from '../../design/settings/SettingsRow';

/** A row that leads to another screen or page. */
export const LinkRow = (props: Pick<SettingsRowProps, 'leftIcon' | 'label' | 'onPress'>) => (
  <IconSettingsRow {...props} rightIcon="faSolidChevronRight" />
);
