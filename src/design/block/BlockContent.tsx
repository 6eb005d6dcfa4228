// No screen uses this yet.
import type { ReactNode } from 'react';
import { Flex, type FlexStyleProps } from '../layout/Flex';

interface BlockContentProps extends Pick<
  FlexStyleProps,
  'width' | 'alignItems' | 'justifyContent'
> {
  children?: ReactNode;
}

export const BlockContent = (props: BlockContentProps) => <Flex {...props} padding={[0, 12]} />;

export const BlockFooter = ({ children }: { children?: ReactNode }) => (
  <Flex padding={[4, 0, 0, 0]}>{children}</Flex>
);
