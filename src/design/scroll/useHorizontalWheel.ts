import type { Ref } from 'react';
import type { ScrollView } from 'react-native';

/** Phones have no wheel. */
export const useHorizontalWheel = (): Ref<ScrollView> => null;
