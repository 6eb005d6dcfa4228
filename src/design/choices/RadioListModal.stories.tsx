import { useState } from 'react';
import { WORK_PLACES } from '../../auth/onboarding/workPlaces';
import { defineStory } from '../../catalogue/stories';
import { Button } from '../button/Button';
import { RadioListModal } from './RadioList';

const RadioListModalStory = () => {
  const [isVisible, setVisible] = useState(false);
  const [selected, setSelected] = useState('individual');
  return (
    <>
      <Button onPress={() => setVisible(true)} size="large" theme="primary">
        Show SlideUp
      </Button>
      <RadioListModal
        data={WORK_PLACES}
        isVisible={isVisible}
        onCancel={() => setVisible(false)}
        onSelect={setSelected}
        selected={selected}
      />
    </>
  );
};

export default defineStory({
  title: 'SlideUp',
  name: 'Radio List',
  component: RadioListModalStory,
});
