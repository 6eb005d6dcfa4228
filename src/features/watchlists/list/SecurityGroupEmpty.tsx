import type { ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { Flex } from '../../../design/layout/Flex';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';
import type { FontAwesomeIcons } from '../../../design/tokens/fontAwesomeIcons';

interface SecurityGroupEmptyProps {
  /** Null for none. */
  icon?: FontAwesomeIcons | null;
  message: string;
}

const getStyles = (colors: ThemeColors) => ({
  notice: { gap: 8, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
});

/** Stands in place of the rows of a section that has none. */
export const SecurityGroupEmpty = ({
  icon = 'faSolidTriangleExclamation',
  message,
}: SecurityGroupEmptyProps) => {
  const { styles } = useTheme(getStyles);
  return (
    <Flex horizontal justifyContent="center" padding={16} style={styles.notice} width="Fill">
      {icon && <Icon icon={icon} size="L" textTheme="Placeholder" />}
      <TextLabel numberOfLines={1} size="L" textTheme="Placeholder">
        {message}
      </TextLabel>
    </Flex>
  );
};
