import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { Radius, TextTheme } from '../tokens/tokens';

interface SegmentedProps {
  /** All different. */
  items: readonly string[];
  selectedIndex: number;
  onSelect: (index: number) => void;
  /** What screen readers call the group. */
  label?: string;
}

/** One of a few short options, in equal parts of a row. */
export const Segmented = ({ items, selectedIndex, onSelect, label }: SegmentedProps) => {
  const { colors } = useTheme().theme;
  return (
    <Flex
      aria-label={label}
      horizontal
      padding={2}
      radius={Radius.M}
      role="radiogroup"
      style={{ backgroundColor: colors['primary-backdrop'] }}
      width="Fill"
    >
      {items.map((item, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Flex
            key={item}
            aria-checked={isSelected}
            flex={1}
            onPress={() => onSelect(index)}
            padding={[10, 4]}
            radius={Radius.M}
            role="radio"
            style={isSelected && { backgroundColor: colors['text-primary'] }}
          >
            <TextLabel
              fontWeight="Medium"
              lineHeight="Compact"
              size="S"
              textAlign="Center"
              textTheme={isSelected ? TextTheme.Reverse : TextTheme.Placeholder}
            >
              {item}
            </TextLabel>
          </Flex>
        );
      })}
    </Flex>
  );
};
