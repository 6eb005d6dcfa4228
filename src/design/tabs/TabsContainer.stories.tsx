import { useMemo } from 'react';
import { Text, View, type ViewStyle } from 'react-native';
import { defineStory, NUMBER, toCount } from '../../catalogue/stories';
import { TabsContainer } from './TabsContainer';

// The pages are as wide as the window, the panel is not.
const panel: ViewStyle = {
  width: '90%',
  height: 200,
  overflow: 'hidden',
  backgroundColor: '#EEE',
};
const scene = { padding: 20 };

const TabsContainerStory = ({ length }: { length: number }) => {
  const count = toCount(length);
  const tabs = useMemo(
    () =>
      Array.from({ length: count }, (_, index) => ({
        key: `tab-${index}`,
        title: `Tab ${index + 1}`,
      })),
    [count],
  );
  return (
    <View style={panel}>
      <TabsContainer
        renderScene={(key, index) =>
          tabs[index]?.key === key && (
            <View style={scene}>
              <Text>Content of {tabs[index].title}</Text>
            </View>
          )
        }
        tabs={tabs}
      />
    </View>
  );
};

export default defineStory({
  title: 'Tabs',
  name: 'Container',
  component: TabsContainerStory,
  args: { length: 3 },
  argTypes: { length: NUMBER },
});
