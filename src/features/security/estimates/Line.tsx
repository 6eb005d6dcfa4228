import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Flex } from '../../../design/layout/Flex';

interface LineProps {
  label?: ReactNode;
  cells: ReactNode[];
}

const LABEL_PARTS = 4;
const VALUE_PARTS = 6;
/** Inside its column: as the column's own padding it would take room from the labels. */
const gap = { maxWidth: '100%', paddingLeft: 4 } as const;

/** The columns that the header and all rows share. */
export const Line = ({ label, cells }: LineProps) => (
  <Flex horizontal padding={[0, 16]} role="row" width="Fill">
    <Flex flex={LABEL_PARTS} horizontal>
      {label}
    </Flex>
    {cells.map((cell, column) => (
      <Flex key={column} alignItems="flex-end" flex={VALUE_PARTS / cells.length}>
        <View style={gap}>{cell}</View>
      </Flex>
    ))}
  </Flex>
);
