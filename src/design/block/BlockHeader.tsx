// No screen uses this yet.
import type { ReactElement } from 'react';
import { Pressable } from 'react-native';
import { getIconLabel } from '../icon/getIconLabel';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import type { Size } from '../tokens/sizes';
import { Padding, TextTheme } from '../tokens/tokens';

interface BlockHeaderProps {
  title: string;
  isVisible?: boolean;
  /** Also shows the plus or minus. */
  onChangeVisibility?: () => void;
  /** At the right end. */
  children?: ReactElement;
}

/** A long title leaves the right end its room. */
const group = { flexShrink: 1 };

export const BlockHeader = ({
  title,
  isVisible = false,
  onChangeVisibility,
  children,
}: BlockHeaderProps) => (
  <Flex horizontal justifyContent="space-between" width="Fill">
    <Flex
      aria-expanded={onChangeVisibility && isVisible}
      horizontal
      justifyContent="flex-start"
      onPress={onChangeVisibility}
      style={group}
    >
      {onChangeVisibility && (
        <Icon
          icon={isVisible ? 'faSolidSquareMinus' : 'faSolidSquarePlus'}
          padding="Left"
          size="XL"
          textTheme="Placeholder"
        />
      )}
      <TextLabel fontWeight="Bold" lineHeight="Button" numberOfLines={1} padding="Both" size="XL">
        {title}
      </TextLabel>
    </Flex>
    {children}
  </Flex>
);

interface BlockIconProps {
  size: Size;
  padding?: Padding;
  textTheme?: TextTheme;
  onPress?: () => void;
}

const dimmed = { opacity: 0.3 };

const blockIcon = (icon: FontAwesomeIcons) => {
  const BlockIcon = ({
    size,
    padding = Padding.Both,
    textTheme = TextTheme.Secondary,
    onPress,
  }: BlockIconProps) => (
    <Pressable
      aria-label={getIconLabel(icon)}
      onPress={onPress}
      role="button"
      style={({ pressed }) => pressed && dimmed}
    >
      <Icon icon={icon} padding={padding} size={size} textTheme={textTheme} />
    </Pressable>
  );
  return BlockIcon;
};

export const NextIcon = blockIcon('faSolidChevronRight');
export const MoreIcon = blockIcon('faSolidEllipsis');
