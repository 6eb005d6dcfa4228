import { Segmented } from '../choices/Segmented';
import { Flex } from '../layout/Flex';
import { SettingsRow } from './SettingsRow';

interface SegmentedSettingsRowProps {
  label: string;
  data: readonly string[];
  segmentedSelectedIndex: number;
  onSegmentedPress: (index: number) => void;
}

const box = { minWidth: 122 };

export const SegmentedSettingsRow = ({
  label,
  data,
  segmentedSelectedIndex,
  onSegmentedPress,
}: SegmentedSettingsRowProps) => (
  <SettingsRow label={label} leftIcon="faRegularCoins">
    <Flex padding={[0, 16, 0, 0]} style={box}>
      <Segmented
        items={data}
        label={label}
        onSelect={onSegmentedPress}
        selectedIndex={segmentedSelectedIndex}
      />
    </Flex>
  </SettingsRow>
);
