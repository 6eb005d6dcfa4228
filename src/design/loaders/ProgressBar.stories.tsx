/*
 * A catalogue page for the progress bar, starting at 60 of 100. Its colour control offers names
 * from the theme, while the bar wants a colour value, so the story looks the name up in the
 * current theme and passes the two numbers on unchanged.
 */
import { COLOR_KEY, defineStory, NUMBER } from '../../catalogue/stories';
import { useTheme } from '../hooks/useTheme';
import type { ThemeColorName } from '../theme/colors';
import { ProgressBar } from './ProgressBar';

interface ProgressArgs {
  total: number;
  currentProgress: number;
  progressColor: ThemeColorName;
}

const ProgressBarStory = ({ progressColor, ...progress }: ProgressArgs) => {
  const { colors } = useTheme().theme;
  return <ProgressBar {...progress} progressColor={colors[progressColor]} />;
};

export default defineStory({
  title: 'Base',
  name: 'Progress Bar',
  component: ProgressBarStory,
  args: { total: 100, currentProgress: 60, progressColor: 'primary-color' },
  argTypes: { total: NUMBER, currentProgress: NUMBER, progressColor: COLOR_KEY },
});
