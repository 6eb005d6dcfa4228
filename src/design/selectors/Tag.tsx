import { useState } from 'react';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { Size } from '../tokens/sizes';
import { type FlexSides, FlexSpacing } from '../tokens/tokens';
import {
  getPadding,
  getRadius,
  getTextTheme,
  styleGenerator,
  TagType,
  TagVariant,
} from './tagStyles';

export interface TagProps {
  size?: Size;
  label: string;
  variant?: TagVariant;
  type?: TagType;
  /** Replaces that of the type. */
  padding?: FlexSides;
  /** Grows to fill its row. */
  fullWidth?: boolean;
  onPress?: () => void;
}

const faded = { opacity: 0.3 };
/** Tags that share a row have no room for more. */
const SHARED_ROW_FONT_SCALE = 1.2;

/** A small coloured label. */
export const Tag = ({
  size,
  label,
  variant = TagVariant.Default,
  type = TagType.Tag,
  padding,
  fullWidth = false,
  onPress,
}: TagProps) => {
  const { colors } = useTheme().theme;
  const [isPressed, setPressed] = useState(false);
  return (
    <Flex
      alignSelf={fullWidth ? FlexSpacing.Stretch : FlexSpacing.Auto}
      flex={fullWidth ? 1 : 0}
      horizontal
      justifyContent="center"
      onPress={onPress}
      onPressIn={onPress && (() => setPressed(true))}
      onPressOut={onPress && (() => setPressed(false))}
      padding={padding ?? getPadding(type)}
      radius={getRadius(type)}
      style={styleGenerator({
        defaultStyle: isPressed && faded,
        colors,
        variant,
      })}
    >
      <TextLabel
        fontWeight="Medium"
        lineHeight="Compact"
        maxFontSizeMultiplier={fullWidth ? SHARED_ROW_FONT_SCALE : undefined}
        numberOfLines={1}
        size={size}
        textTheme={getTextTheme(variant)}
      >
        {label}
      </TextLabel>
    </Flex>
  );
};
