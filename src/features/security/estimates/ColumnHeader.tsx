import { memo } from 'react';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { Line } from './Line';

export const ColumnHeader = memo(({ columns }: { columns: string[] }) => (
  <Flex padding={[8, 0]} width="Fill">
    <Line
      cells={columns.map(label => (
        <TextLabel
          key={label}
          fontWeight="Medium"
          size="S"
          textAlign="Right"
          textTheme="Placeholder"
        >
          {label}
        </TextLabel>
      ))}
    />
  </Flex>
));
ColumnHeader.displayName = 'ColumnHeader';
