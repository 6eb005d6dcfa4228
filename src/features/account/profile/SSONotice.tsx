import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';

/** Tells a user of single sign-on why there is nothing to edit. */
export const SSONotice = ({ children }: { children: string }) => (
  <Flex padding={16} width="Fill">
    <TextLabel size="M" textAlign="Center" textTheme="Placeholder">
      {children}
    </TextLabel>
  </Flex>
);
