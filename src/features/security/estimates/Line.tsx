import type { ReactNode } from 'react';
import { Flex } from '../../../design/layout/Flex';

interface LineProps {
  label?: ReactNode;
  cells: ReactNode[];
}

const LABEL_PARTS = 4;
const VALUE_PARTS = 6;

/** The columns that the header and all rows share. */
export const Line = ({ label, cells }: LineProps) => (
  <Flex horizontal padding={[0, 16]} role="row" width="Fill">
    <Flex flex={LABEL_PARTS} horizontal>
      {label}
    </Flex>
    {cells.map((cell, column) => (
      <Flex
        key={column}
        alignItems="flex-end"
        flex={VALUE_PARTS / cells.length}
        padding={[0, 0, 0, 4]}
      >
        {cell}
      </Flex>
    ))}
  </Flex>
);
