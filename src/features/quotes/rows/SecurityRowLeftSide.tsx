import { memo } from 'react';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import { STANDARD_LINE_HEIGHT_BY_SIZE } from '../../../design/tokens/sizes';

interface SecurityRowLeftSideProps {
  ticker?: string;
  name?: string;
}

/** At the system's standard text size. */
export const LEFT_SIDE_HEIGHT = STANDARD_LINE_HEIGHT_BY_SIZE.XXL + STANDARD_LINE_HEIGHT_BY_SIZE.L;

/** Also where a name is missing: lists count on the height. */
const twoLines = { minHeight: LEFT_SIDE_HEIGHT };

/** The ticker over the name, in the room that the numbers leave. No quote draws it anew. */
export const SecurityRowLeftSide = memo(({ ticker, name }: SecurityRowLeftSideProps) => (
  <Flex alignItems="flex-start" flex={1} padding={[0, 8, 0, 0]} style={twoLines}>
    <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
      {ticker}
    </TextLabel>
    <TextLabel numberOfLines={1} size="L" textTheme="Secondary">
      {name}
    </TextLabel>
  </Flex>
));
SecurityRowLeftSide.displayName = 'SecurityRowLeftSide';
