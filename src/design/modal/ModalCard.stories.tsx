import { useState } from 'react';
import { action, logAction } from '../../catalogue/actionLog';
import {
  getModalButtons,
  MODAL_ARG_TYPES,
  MODAL_ARGS,
  type ModalArgs,
  SampleModalContent,
} from '../../catalogue/modalSample';
import { defineStory } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { Modal } from './ModalCard';

const ModalCardStory = ({ title, content, buttonCount }: ModalArgs) => {
  const [text, setText] = useState('');
  return (
    <Flex padding={[0, 16]} width="Fill">
      <Modal
        buttons={getModalButtons(buttonCount, logAction)}
        onClose={action('Close')}
        title={title}
      >
        <SampleModalContent content={content} setText={setText} text={text} />
      </Modal>
    </Flex>
  );
};

export default defineStory({
  title: 'Base',
  name: 'Modal',
  component: ModalCardStory,
  args: MODAL_ARGS,
  argTypes: MODAL_ARG_TYPES,
});
