import { Switch, type SwitchProps } from '../choices/Switch';
import { Flex } from '../layout/Flex';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

interface SwitchSettingsRowProps
  extends Omit<SettingsRowProps, 'children'>, Pick<SwitchProps, 'on' | 'onChange' | 'loading'> {}

/** Without `onChange` a press on the switch is one on the row. */
export const SwitchSettingsRow = ({ on, onChange, loading, ...row }: SwitchSettingsRowProps) => {
  // Screen readers take a pressable row as one piece, so it must tell the state itself.
  const isRowTheSwitch = !!row.onPress && !onChange;
  return (
    <SettingsRow {...(isRowTheSwitch && { role: 'switch', 'aria-checked': on })} {...row}>
      <Flex aria-hidden={isRowTheSwitch} padding={[0, 16, 0, 0]}>
        <Switch label={row.label} loading={loading} on={on} onChange={onChange} />
      </Flex>
    </SettingsRow>
  );
};
