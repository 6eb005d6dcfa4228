import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Reads a text out when it appears. iOS alone knows no live regions. */
export const useAnnouncement = (text?: string | false) => {
  useEffect(() => {
    if (text && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
};
