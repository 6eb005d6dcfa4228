import type { ReactNode } from 'react';
import { Pressable, type Role, View, type ViewStyle } from 'react-native';
import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { pressOnKey } from '../layout/pressOnKey';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import {
  BUTTON_LINE_HEIGHT_BY_SIZE,
  ICON_SIZE,
  PADDINGS_BY_SIZE,
  type Size,
  STANDARD_LINE_HEIGHT_BY_SIZE,
} from '../tokens/sizes';
import { STANDARD_PADDING_HORIZONTAL, TextTheme } from '../tokens/tokens';

export interface Choice<Value = string> {
  value: Value;
  label: string;
}

export interface ItemIconState {
  /** Never drawn: an unselected row keeps only its gap. */
  defaultIcon: FontAwesomeIcons;
  activeIcon: FontAwesomeIcons;
}

export interface ItemProps<Value = string> {
  size: Size;
  item: Choice<Value>;
  iconState?: ItemIconState;
  isSelected: boolean;
  onChangeItemSelection?: (value: Value) => void;
  /** At the right end of the row. */
  children?: ReactNode;
  role?: Extract<Role, 'button' | 'checkbox' | 'radio'>;
}

const row: ViewStyle = {
  width: '100%',
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: STANDARD_PADDING_HORIZONTAL,
};
const shrinking: ViewStyle = { flexShrink: 1 };
const pressedRow: ViewStyle = { ...row, opacity: 0.3 };

/** Makes a label of one line as high as a button. A longer one still has its lines together. */
const getVerticalPadding = (size: Size) =>
  (BUTTON_LINE_HEIGHT_BY_SIZE[size] - STANDARD_LINE_HEIGHT_BY_SIZE[size]) / 2;

/** A text row that can be selected. Its owner decides the new selection. */
export const Item = <Value,>({
  size,
  item,
  iconState,
  isSelected,
  onChangeItemSelection,
  children,
  role = 'button',
}: ItemProps<Value>) => {
  const select = () => onChangeItemSelection?.(item.value);
  return (
    <Pressable
      {...pressOnKey(role, select)}
      {...(role === 'button' ? { 'aria-selected': isSelected } : { 'aria-checked': isSelected })}
      onPress={select}
      role={role}
      style={({ pressed }) => (pressed ? pressedRow : row)}
    >
      <Flex horizontal style={shrinking}>
        {iconState && isSelected && (
          <Icon icon={iconState.activeIcon} padding="Left" size={size} textTheme="PrimaryColor" />
        )}
        {iconState && !isSelected && (
          <View style={{ paddingRight: ICON_SIZE[size] + PADDINGS_BY_SIZE[size] }} />
        )}
        <View style={[shrinking, { paddingVertical: getVerticalPadding(size) }]}>
          <TextLabel
            padding="Both"
            size={size}
            textTheme={isSelected ? TextTheme.Primary : TextTheme.Secondary}
          >
            {item.label}
          </TextLabel>
        </View>
      </Flex>
      {children}
    </Pressable>
  );
};
