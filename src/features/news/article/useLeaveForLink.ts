import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { openLink } from '../../../core/platform/openLink';
import type { ArticleContent } from './ArticleContent';

/** Lets the in-app browser cover the screen before it goes. */
const LEAVE_DELAY = 200;

/**
 * An article that is only a link opens outside, and its screen removes itself. It stays when nothing
 * has opened: browsers block a tab that comes long after the user's press.
 */
export const useLeaveForLink = (content: ArticleContent | null, isLoading: boolean) => {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [unopened, setUnopened] = useState<ArticleContent>();

  useEffect(() => {
    if (!content?.link || !navigation.isFocused()) return;
    void openLink(content.link).then(isOpened => {
      if (!isOpened) setUnopened(content);
    });
  }, [content, navigation]);

  useEffect(() => {
    // While it loads, the screen belongs to the next article.
    if (!content?.link || isLoading || content === unopened) return undefined;
    const timer = setTimeout(() => {
      const stack = navigation.getState();
      // The user has gone back first, and the screen is sliding out.
      if (!stack?.routes.some(route => route.key === key)) return;
      // `goBack` would take whatever screen is on top by now.
      navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
    }, LEAVE_DELAY);
    return () => clearTimeout(timer);
  }, [content, isLoading, key, navigation, unopened]);
};
