import { useCallback, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { IconButton } from '../design/button/IconButton';
import { useTheme } from '../design/hooks/useTheme';
import { UIBlankSpace } from '../design/slideUp/UIBlankSpace';
import { Tabs } from '../design/tabs/Tabs';
import { TextLabel } from '../design/text/TextLabel';
import type { ThemeColors } from '../design/theme/colors';
import { clearActions } from './actionLog';
import { Actions } from './Actions';
import { Controls } from './Controls';
import type { ListedStory } from './registry';
import { StoryArea } from './StoryArea';
import { getStartingArgs } from './storyArgs';

interface StoryViewProps {
  story: ListedStory;
  /** Starting values as text. */
  givenArgs?: Readonly<Record<string, string>>;
  onBack: () => void;
}

/** From this width on the panel stands beside the story. */
const TABLET_WIDTH = 768;
const PANELS = [
  { key: 'controls', title: 'Controls' },
  { key: 'actions', title: 'Actions' },
];

const bar: ViewStyle = { flexDirection: 'row', alignItems: 'center' };
const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  titleBar: { ...bar, gap: 8, paddingVertical: 4, paddingHorizontal: 8 } satisfies ViewStyle,
  content: { flex: 1 } satisfies ViewStyle,
  wideContent: { flex: 1, flexDirection: 'row' } satisfies ViewStyle,
  story: { flex: 1, overflow: 'hidden' } satisfies ViewStyle,
  panel: { borderTopWidth: 1, borderColor: colors['shade-active'] } satisfies ViewStyle,
  openPanel: { height: '45%' } satisfies ViewStyle,
  widePanel: { borderLeftWidth: 1, borderColor: colors['shade-active'] } satisfies ViewStyle,
  openWidePanel: { width: 360 } satisfies ViewStyle,
  panelBar: { ...bar, justifyContent: 'space-between', paddingRight: 8 } satisfies ViewStyle,
  panelContent: { flex: 1 } satisfies ViewStyle,
});

/** One story with what changes it and what it tells. */
export const StoryView = ({ story, givenArgs, onBack }: StoryViewProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const isWide = useWindowDimensions().width >= TABLET_WIDTH;
  const [args, setArgs] = useState(() => getStartingArgs(story, givenArgs));
  const [panel, setPanel] = useState('controls');
  const [isPanelOpen, setPanelOpen] = useState(true);
  const changeArg = useCallback(
    (name: string, value: unknown) => setArgs(current => ({ ...current, [name]: value })),
    [],
  );
  useEffect(() => clearActions, []);

  const upright = isPanelOpen ? 'faRegularChevronDown' : 'faRegularChevronUp';
  const sideways = isPanelOpen ? 'faRegularChevronRight' : 'faRegularChevronLeft';
  const openPanelStyle = isWide ? styles.openWidePanel : styles.openPanel;
  return (
    <View style={styles.screen}>
      <View style={styles.titleBar}>
        <IconButton
          icon="faRegularChevronLeft"
          label={t('accessibility:back')}
          onPress={onBack}
          size="XXL"
        />
        <TextLabel fontWeight="Medium" numberOfLines={1} role="heading" size="L">
          {`${story.title} / ${story.name}`}
        </TextLabel>
      </View>
      <View style={isWide ? styles.wideContent : styles.content}>
        <View style={styles.story}>
          <StoryArea args={args} story={story} />
        </View>
        <View style={[isWide ? styles.widePanel : styles.panel, isPanelOpen && openPanelStyle]}>
          <View style={styles.panelBar}>
            {isPanelOpen || !isWide ? (
              <Tabs
                items={PANELS}
                selectedItemKey={panel}
                setSelectedItemKey={key => {
                  setPanel(key);
                  setPanelOpen(true);
                }}
              />
            ) : null}
            <IconButton
              icon={isWide ? sideways : upright}
              label={isPanelOpen ? 'Fold panel' : 'Unfold panel'}
              onPress={() => setPanelOpen(!isPanelOpen)}
              size="XL"
            />
          </View>
          {isPanelOpen && (
            <ScrollView keyboardShouldPersistTaps="handled" style={styles.panelContent}>
              {panel === 'controls' ? (
                <Controls args={args} onChange={changeArg} story={story} />
              ) : (
                <Actions />
              )}
            </ScrollView>
          )}
          <UIBlankSpace />
        </View>
      </View>
    </View>
  );
};
