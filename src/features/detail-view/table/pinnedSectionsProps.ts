import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export interface PinnedSectionsProps extends Omit<ScrollViewProps, 'children' | 'style'> {
  ref: Ref<ScrollView>;
  sections: readonly { id: string; header: ReactNode; body: ReactNode }[];
}
