import { ScrollView } from 'react-native';
import { useTheme } from '../design/hooks/useTheme';
import { IconSettingsRow } from '../design/settings/IconSettingsRow';
import { SettingsSection } from '../design/settings/SettingsSection';
import { UIBlankSpace } from '../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../design/theme/colors';
import { type ListedStory, storyGroups } from './registry';

const getStyles = (colors: ThemeColors) => ({
  list: { flex: 1, backgroundColor: colors['primary-background'] },
});

export const StoryList = ({ onSelect }: { onSelect: (story: ListedStory) => void }) => {
  const { styles } = useTheme(getStyles);
  return (
    <ScrollView style={styles.list}>
      {storyGroups.map(({ title, stories }) => (
        <SettingsSection key={title} title={title}>
          {stories.map(story => (
            <IconSettingsRow
              key={story.id}
              backgroundTheme="Backdrop"
              label={story.name}
              onPress={() => onSelect(story)}
              rightIcon="faRegularChevronRight"
              testID={`story-${story.id}`}
            />
          ))}
        </SettingsSection>
      ))}
      <UIBlankSpace />
    </ScrollView>
  );
};
