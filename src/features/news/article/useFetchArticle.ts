import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { showAlert } from '../../../core/platform/showAlert';
import type { ArticleRouteParams } from '../ArticleRouteParams';
import type { ArticleContent } from './ArticleContent';
import { fetchArticle } from './fetchArticle';

type Reference = ArticleRouteParams['newsItem'];

/** The content, and whether a load is under way. An article stays until the next one has loaded. */
export const useFetchArticle = (newsItem: Reference) => {
  const navigation = useNavigation();
  const [content, setContent] = useState<ArticleContent | null>(null);
  const [answeredItem, setAnsweredItem] = useState<Reference>();

  useEffect(() => {
    let isCurrent = true;
    fetchArticle(newsItem).then(
      article => {
        if (!isCurrent) return;
        setContent(article);
        setAnsweredItem(newsItem);
      },
      (failure: unknown) => {
        if (!isCurrent) return;
        setAnsweredItem(newsItem);
        const message = failure instanceof Error ? failure.message : failure;
        // A screen that was left stays mounted while it slides out.
        if (typeof message === 'string' && navigation.isFocused()) showAlert('', message);
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [navigation, newsItem]);

  return [content, answeredItem !== newsItem] as const;
};
