import { useCallback, useState } from 'react';
import { UNCLASSIFIED_SECTION_KEY } from '../../../services/watchlists';

/**
 * The state of a screen's `SearchTickersSlideUp`: whether it is visible, how to show and to hide it,
 * and the section that it adds to. Never hand `show` to `onPress`: it would take the event for a key.
 */
export const useAddTickerSlideUp = () => {
  const [isVisible, setVisible] = useState(false);
  const [groupId, setGroupId] = useState(UNCLASSIFIED_SECTION_KEY);
  const showAddTickerSlideUp = useCallback((sectionKey = UNCLASSIFIED_SECTION_KEY) => {
    setGroupId(sectionKey);
    setVisible(true);
  }, []);
  const hideAddTickerSlideUp = useCallback(() => setVisible(false), []);
  return [isVisible, showAddTickerSlideUp, hideAddTickerSlideUp, groupId] as const;
};
