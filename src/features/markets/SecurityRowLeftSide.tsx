import { memo } from 'react';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { type FlexSides } from '../../design/tokens/tokens';

interface SecurityRowLeftSideProps {
  ticker?: string;
  name?: string;
  /** Its share of the row. */
  flex: number;
}

/** A header needs it too, or its columns would stand beside those of the rows. */
export const LEFT_SIDE_PADDING: FlexSides = [0, 8, 0, 0];

/** The ticker over the name. No quote draws it anew. */
export const SecurityRowLeftSide = memo(({ ticker, name, flex }: SecurityRowLeftSideProps) => (
  <Flex alignItems="flex-start" flex={flex} padding={LEFT_SIDE_PADDING}>
    <TextLabel fontWeight="Medium" numberOfLines={1} size="XXL">
      {ticker}
    </TextLabel>
    <TextLabel numberOfLines={1} size="L" textTheme="Secondary">
      {name}
    </TextLabel>
  </Flex>
));
SecurityRowLeftSide.displayName = 'SecurityRowLeftSide';
