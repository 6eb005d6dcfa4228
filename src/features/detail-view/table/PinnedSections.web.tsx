import { ScrollView, View, type ViewStyle } from 'react-native';
import type { PinnedSectionsProps } from './pinnedSectionsProps';

// Without an anchor, or the browser would scroll along with a row that the sort has moved.
const list = { flex: 1, overflowAnchor: 'none' } as ViewStyle;
const pinned = { position: 'sticky', top: 0, zIndex: 1 } as unknown as ViewStyle;

/** Each header is pinned within its own section. With `stickyHeaderIndices` they would pile up. */
export const PinnedSections = ({ sections, ...props }: PinnedSectionsProps) => (
  <ScrollView {...props} style={list}>
    {sections.map(({ id, header, body }) => (
      <View key={id}>
        <View style={pinned}>{header}</View>
        {body}
      </View>
    ))}
  </ScrollView>
);
