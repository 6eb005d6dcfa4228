import { useState } from 'react';
import { defineStory } from '../../catalogue/stories';
import { Button } from '../button/Button';
import { InputSlideUp } from './InputSlideUp';

const InputSlideUpStory = () => {
  const [isVisible, setVisible] = useState(false);
  const hide = () => setVisible(false);
  return (
    <>
      <Button onPress={() => setVisible(true)} size="large" theme="secondary">
        Show SlideUp
      </Button>
      <InputSlideUp isVisible={isVisible} onCancel={hide} onDonePress={hide} />
    </>
  );
};

export default defineStory({ title: 'SlideUp', name: 'Input', component: InputSlideUpStory });
