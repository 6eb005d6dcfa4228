import { useContext } from 'react';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { OverlayTitleContext } from '../../../design/overlay/ModalSheet';
import { SlideUp } from '../../../design/slideUp/SlideUp';
import { SlideUpModal } from '../../../design/slideUp/SlideUpModal';
import { TextLabel } from '../../../design/text/TextLabel';

interface HelpModalProps {
  isVisible: boolean;
  handleClose: () => void;
  title?: string;
  text?: string;
}

const spaced = { gap: 8 };

const Title = ({ children }: { children: string }) => (
  <TextLabel fontWeight="Bold" id={useContext(OverlayTitleContext)} role="heading" size="L">
    {children}
  </TextLabel>
);

export const HelpModal = ({ isVisible, handleClose, title, text }: HelpModalProps) => (
  <SlideUpModal isVisible={isVisible} onCancel={handleClose}>
    <SlideUp onBackdropPress={handleClose}>
      <Flex alignItems="flex-start" padding={[24, 16, 16, 16]} style={spaced}>
        {!!title && (
          <Flex horizontal style={spaced}>
            <Icon icon="faSolidCircleInfo" size="L" textTheme="Primary" />
            <Title>{title}</Title>
          </Flex>
        )}
        {!!text && <TextLabel size="M">{text}</TextLabel>}
      </Flex>
    </SlideUp>
  </SlideUpModal>
);
