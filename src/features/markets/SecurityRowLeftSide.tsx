import { memo } from 'react';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';

interface SecurityRowLeftSideProps {
  ticker?: string;
  name?: string;
}

/** The ticker over the name, in the room that the numbers leave. No quote draws it anew. */
export const SecurityRowLeftSide = memo(({ ticker, name }: SecurityRowLeftSideProps) => (
  <Flex alignItems="flex-start" flex={1} padding={[0, 8, 0, 0]}>
    <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
      {ticker}
    </TextLabel>
    <TextLabel numberOfLines={1} size="L" textTheme="Secondary">
      {name}
    </TextLabel>
  </Flex>
));
SecurityRowLeftSide.displayName = 'SecurityRowLeftSide';
