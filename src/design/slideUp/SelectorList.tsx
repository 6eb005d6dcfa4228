import { FlatList, View } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { SelectorRow } from '../selectors/SelectorRow';
import type { FlexSides } from '../tokens/tokens';

/** Ids are unique in their list. */
export interface SelectorItem {
  id: string;
  label: string;
  subLabel?: string;
}

export interface SelectorListProps {
  data: readonly SelectorItem[];
  /** Of each row. */
  padding?: FlexSides;
  /** That of its rows when absent. It gives way where there is less room. */
  height?: number;
  showsScrollIndicator?: boolean;
  /** The marked row; the first one when absent. */
  activeItem?: SelectorItem;
  onSelectItem: (item: SelectorItem) => void;
}

const list = { alignSelf: 'stretch' as const };
const gap = { height: 12 };
const Gap = () => <View style={gap} />;

export const SelectorList = ({
  data,
  padding,
  height,
  showsScrollIndicator = true,
  activeItem,
  onSelectItem,
}: SelectorListProps) => {
  const { colors } = useTheme().theme;
  const activeId = (activeItem ?? data[0])?.id;
  return (
    <FlatList
      ItemSeparatorComponent={Gap}
      data={data}
      extraData={activeId}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <SelectorRow
          active={item.id === activeId}
          backgroundColor={colors['primary-backdrop']}
          label={item.label}
          onPress={() => onSelectItem(item)}
          padding={padding}
          subLabel={item.subLabel}
        />
      )}
      role="radiogroup"
      showsVerticalScrollIndicator={showsScrollIndicator}
      style={[list, { height }]}
    />
  );
};
