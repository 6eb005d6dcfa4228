import { View } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { type FlexSides, Radius, TextTheme } from '../tokens/tokens';
import { Tag } from './Tag';

interface SelectorRowProps {
  label: string;
  subLabel?: string;
  active?: boolean;
  tag?: string;
  /** Around the card. */
  padding?: FlexSides;
  onPress?: () => void;
  onLongPress?: () => void;
  backgroundColor?: string;
}

const subLabelGap = { width: 8 };
const tagGap = { width: 12 };

/** One choice of a list, as a card with a radio mark. */
export const SelectorRow = ({
  label,
  subLabel,
  active = false,
  tag,
  padding,
  onPress,
  onLongPress,
  backgroundColor,
}: SelectorRowProps) => {
  const { colors } = useTheme().theme;
  return (
    <Flex
      aria-checked={active}
      onLongPress={onLongPress}
      onPress={onPress}
      padding={padding}
      role="radio"
      width="Fill"
    >
      <Flex
        horizontal
        padding={16}
        radius={Radius.M}
        style={{
          // Always there, so that the row keeps its size.
          borderWidth: 1,
          borderColor: active ? colors['shade-active'] : 'transparent',
          backgroundColor: backgroundColor ?? colors['primary-background'],
        }}
        width="Fill"
      >
        <Flex flex={1} horizontal padding={[0, 12, 0, 0]}>
          <TextLabel fontWeight="Medium" size="XL">
            {label}
          </TextLabel>
          {!!subLabel && (
            <>
              <View style={subLabelGap} />
              <TextLabel size="XL" textTheme="Placeholder">
                {subLabel}
              </TextLabel>
            </>
          )}
          {!!tag && (
            <>
              <View style={tagGap} />
              <Tag label={tag} size="S" variant="secondary" />
            </>
          )}
        </Flex>
        <Icon
          icon={active ? 'faRegularCircleDot' : 'faRegularCircle'}
          size="XXL"
          textTheme={active ? TextTheme.PrimaryColor : TextTheme.Dim}
        />
      </Flex>
    </Flex>
  );
};
