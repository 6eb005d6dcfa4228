import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { openLink } from '../../../core/openLink';
import type { ArticleContent } from './ArticleContent';

/** Lets the in-app browser cover the screen before it goes. */
const LEAVE_DELAY = 200;

/** An article that is only a link opens outside, and its screen removes itself. */
export const useLeaveForLink = (content: ArticleContent | null, isLoading: boolean) => {
  const navigation = useNavigation();
  const { key } = useRoute();

  useEffect(() => {
    if (content?.link && navigation.isFocused()) void openLink(content.link);
  }, [content, navigation]);

  useEffect(() => {
    // While it loads, the screen belongs to the next article.
    if (!content?.link || isLoading) return undefined;
    const timer = setTimeout(() => {
      // `goBack` would take whatever screen is on top by now. This takes ours, if it is still there.
      navigation.dispatch(state => ({ ...StackActions.pop(), source: key, target: state.key }));
    }, LEAVE_DELAY);
    return () => clearTimeout(timer);
  }, [content, isLoading, key, navigation]);
};
