import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';

interface ProgressBarProps {
  /** Completed steps, 0 to `total`. */
  currentProgress: number;
  total: number;
  progressColor?: string;
}

export const ProgressBar = ({ currentProgress, total, progressColor }: ProgressBarProps) => {
  const { colors } = useTheme().theme;
  const completed = Math.min(Math.max(currentProgress, 0), total);
  const values = { 'aria-valuemin': 0, 'aria-valuemax': total, 'aria-valuenow': completed };
  return (
    <Flex
      {...values}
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
