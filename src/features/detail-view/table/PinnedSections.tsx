import { ScrollView, View } from 'react-native';
import type { PinnedSectionsProps } from './pinnedSectionsProps';

const list = { flex: 1 };

/** A list in which a section's header stays at the top until the next one pushes it out. */
export const PinnedSections = ({ sections, ...props }: PinnedSectionsProps) => (
  <ScrollView {...props} stickyHeaderIndices={sections.map((_, at) => 2 * at)} style={list}>
    {sections.flatMap(({ id, header, body }) => [
      <View key={`header-${id}`}>{header}</View>,
      // Also when there is nothing in it: the headers are pinned by their positions.
      <View key={`body-${id}`}>{body}</View>,
    ])}
  </ScrollView>
);
