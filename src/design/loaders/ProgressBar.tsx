/*
 * Draws progress as two boxes in a row that share the width by weight: 30 of 120 gives weights 30
 * and 90, so a quarter is filled. Screen readers get the same limited number as the drawing.
 */
import { useTranslation } from 'react-i18next';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';

interface ProgressBarProps {
  /** Completed steps, 0 to `total`. */
  currentProgress: number;
  total: number;
  progressColor?: string;
  /** What screen readers call it. */
  label?: string;
}

export const ProgressBar = ({ currentProgress, total, progressColor, label }: ProgressBarProps) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  // Keeps both weights from going negative: of 100, a progress of 130 counts as 100 and -5 as 0.
  const completed = Math.min(Math.max(currentProgress, 0), total);
  const values = { 'aria-valuemin': 0, 'aria-valuemax': total, 'aria-valuenow': completed };
  // Both inner boxes are empty, so the padding of the filled one gives the bar its height.
  return (
    <Flex
      {...values}
      aria-label={label ?? t('accessibility:progress')}
      horizontal
      role="progressbar"
      style={{ backgroundColor: colors['primary-backdrop'] }}
      width="Fill"
    >
      <Flex
        flex={completed}
        padding={[2, 0, 0, 0]}
        style={{ backgroundColor: progressColor || colors['primary-color'] }}
      />
      <Flex flex={total - completed} />
    </Flex>
  );
};
