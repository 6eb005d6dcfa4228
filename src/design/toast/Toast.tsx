import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isIOS, isTablet } from '../../core/platform/device';
import { ToastTheme } from '../../core/store/appSlice';
import { useAnnouncement } from '../hooks/useAnnouncement';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { getStyles, getTextTheme, styleGenerator } from './toastStyles';

export interface ToastProps {
  theme?: ToastTheme;
  icon?: FontAwesomeIcons;
  message?: string;
  onPress?: () => void;
  children?: ReactNode;
}

const outerBox = { paddingBottom: isIOS && !isTablet ? 0 : 16 };

/** The coloured card of a short message. */
export const Toast = ({
  theme = ToastTheme.Neutral,
  icon,
  message,
  onPress,
  children,
}: ToastProps) => {
  const { styles, theme: appTheme } = useTheme(getStyles);
  const textTheme = getTextTheme(theme);
  useAnnouncement(message);
  return (
    <View aria-live="assertive" role="alert" style={outerBox}>
      <Flex
        horizontal
        onPress={onPress}
        padding={16}
        style={styleGenerator({ defaultStyle: styles.card, colors: appTheme.colors, theme })}
        width="Fill"
      >
        <Icon icon={icon} padding="Right" size="XXXL" textTheme={textTheme} />
        <Flex alignItems="flex-start" flex={1}>
          <TextLabel fontWeight="Medium" size="L" textTheme={textTheme}>
            {message}
          </TextLabel>
        </Flex>
        {children}
      </Flex>
    </View>
  );
};
