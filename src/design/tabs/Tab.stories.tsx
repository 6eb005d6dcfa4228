import { action } from '../../catalogue/actionLog';
import { BOOLEAN, defineStory, TEXT } from '../../catalogue/stories';
import { Tab } from './Tab';

export default defineStory({
  title: 'Tabs',
  name: 'Tab',
  component: ({ textFirstTab, isActive }: { textFirstTab: string; isActive: boolean }) => (
    <Tab
      isActive={isActive}
      item={{ key: 'first', title: textFirstTab }}
      setActiveItem={action('Set active item')}
    />
  ),
  args: { textFirstTab: 'Hello', isActive: false },
  argTypes: { textFirstTab: TEXT, isActive: BOOLEAN },
});
