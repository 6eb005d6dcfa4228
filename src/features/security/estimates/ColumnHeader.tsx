import { memo } from 'react';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { Line } from './Line';

/** Up to this text size "2025E" stays whole on a narrow phone. */
const WIDEST_YEAR = 1.4;

export const ColumnHeader = memo(({ columns }: { columns: string[] }) => (
  <Flex padding={[8, 0]} width="Fill">
    <Line
      cells={columns.map(label => (
        <TextLabel
          key={label}
          fontWeight="Medium"
          maxFontSizeMultiplier={WIDEST_YEAR}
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
