import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { defineStory } from '../../catalogue/stories';
import { Button } from '../button/Button';
import { TextLabel } from '../text/TextLabel';
import type { SelectorItem } from './SelectorList';
import { SelectorListModal } from './SelectorListModal';
import { SlideUpHeader } from './SlideUpHeader';

const OPTIONS: readonly SelectorItem[] = [
  { id: 'a', label: 'Option A' },
  { id: 'b', label: 'Option B' },
  { id: 'c', label: 'Option C' },
];

const SelectorListModalStory = () => {
  const { t } = useTranslation();
  const [isVisible, setVisible] = useState(false);
  const [activeItem, setActiveItem] = useState(OPTIONS[0]);
  return (
    <>
      <Button onPress={() => setVisible(true)} size="large" theme="secondary">
        Show SlideUp
      </Button>
      <SelectorListModal
        activeItem={activeItem}
        data={OPTIONS}
        isVisible={isVisible}
        onSelectItem={setActiveItem}
        visibilitySetter={setVisible}
      >
        <SlideUpHeader
          buttonLabel={t('common:close')}
          onPressHeaderButton={() => setVisible(false)}
        >
          <TextLabel fontWeight="Medium" size="XXL">
            {t('search:apply_filter')}
          </TextLabel>
        </SlideUpHeader>
      </SelectorListModal>
    </>
  );
};

export default defineStory({
  title: 'SlideUp',
  name: 'Selector List',
  component: SelectorListModalStory,
});
