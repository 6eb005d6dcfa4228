import { useRef, useState } from 'react';
import { logAction } from '../../catalogue/actionLog';
import {
  getModalButtons,
  MODAL_ARG_TYPES,
  MODAL_ARGS,
  type ModalArgs,
  SampleModalContent,
} from '../../catalogue/modalSample';
import { defineStory } from '../../catalogue/stories';
import { Button } from '../button/Button';
import { Flex } from '../layout/Flex';
import type { PopupHandle } from '../overlay/Popup';
import { Modal } from './Modal';

const ModalStory = ({ title, content, buttonCount }: ModalArgs) => {
  const modal = useRef<PopupHandle>(null);
  const [text, setText] = useState('');
  const open = () => {
    setText('');
    modal.current?.show();
  };
  return (
    <Flex padding={[0, 16]}>
      <Button onPress={open} size="large" theme="primary">
        Open modal
      </Button>
      <Modal
        ref={modal}
        buttons={getModalButtons(buttonCount, label => {
          logAction(label, text);
          modal.current?.hide();
        })}
        onClose={() => modal.current?.hide()}
        title={title}
      >
        <SampleModalContent content={content} setText={setText} text={text} />
      </Modal>
    </Flex>
  );
};

export default defineStory({
  title: 'Modal',
  name: 'Modal',
  component: ModalStory,
  args: MODAL_ARGS,
  argTypes: MODAL_ARG_TYPES,
});
