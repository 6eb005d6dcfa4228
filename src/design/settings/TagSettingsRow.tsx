// No screen uses this yet.
import { Flex } from '../layout/Flex';
import { Tag } from '../selectors/Tag';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

interface TagSettingsRowProps extends Pick<SettingsRowProps, 'leftIcon' | 'label' | 'onPress'> {
  tagLabel: string;
}

export const TagSettingsRow = ({ tagLabel, ...row }: TagSettingsRowProps) => (
  <SettingsRow {...row}>
    <Flex padding={[0, 14]}>
      <Tag label={tagLabel} size="S" />
    </Flex>
  </SettingsRow>
);
