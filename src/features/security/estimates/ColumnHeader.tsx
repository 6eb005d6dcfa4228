import { memo } from 'react';
import { View } from 'react-native';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { Line } from './Line';

const gap = { paddingLeft: 4 };

export const ColumnHeader = memo(({ columns }: { columns: string[] }) => (
  <Flex padding={[8, 0]} width="Fill">
    <Line
      cells={columns.map(label => (
        // On a narrow phone all labels wrap, instead of one here and two that touch there.
        <View key={label} style={gap}>
          <TextLabel fontWeight="Medium" size="S" textAlign="Right" textTheme="Placeholder">
            {label}
          </TextLabel>
        </View>
      ))}
    />
  </Flex>
));
ColumnHeader.displayName = 'ColumnHeader';
