/*
 * Lays out a story, a transcript or a link as one scrolling column: header, link, body, then the
 * tags. Each part is optional and leaves itself out when its data is missing, so one layout serves
 * content of different kinds. Tickers can be pressed and lead to a security page, while topics are
 * plain labels.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, type ViewStyle } from 'react-native';
import { useClock } from '../../../core/dates/useClock';
import { push, type SecurityAnalysisRouteParams } from '../../../core/navigation/navigator';
import { HomeTabsStackRoutes } from '../../../core/navigation/routes';
import { openLink } from '../../../core/platform/openLink';
import { Flex } from '../../../design/layout/Flex';
import { TagType, TagVariant } from '../../../design/selectors/tagStyles';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import { TextLink } from '../../../design/text/TextLink';
import { formatNewsDate } from '../formatNewsDate';
import type { ArticleContent } from './ArticleContent';
import { Body } from './Body';
import { Header } from './Header';
import { Tags } from './Tags';

/**
 * A centred child would shrink to its content, so the full width is needed beside the limit. On a
 * screen 1000 wide the column is 720, with 140 free on either side.
 */
const column: ViewStyle = {
  alignSelf: 'center',
  width: '100%',
  // Lines across a whole tablet are hard to follow.
  maxWidth: 720,
  gap: 20,
  paddingTop: 12,
  paddingHorizontal: 16,
};

/** On top of the article, also where a security page lies below it. */
const openSecurity = (item: SecurityAnalysisRouteParams['item']) =>
  push(HomeTabsStackRoutes.SecurityAnalysis, { item });

/** A story or a transcript, in the app's own type, or the link to one. */
export const ArticleText = ({ title, date, source, paragraphs, tags, link }: ArticleContent) => {
  const { t } = useTranslation();
  // Nothing is read from the result. A render that it causes runs `formatNewsDate` again.
  useClock('day');
  return (
    <ScrollView contentContainerStyle={column}>
      <Header formattedDate={formatNewsDate(date)} source={source} title={title} />
      {!!link && (
        <Flex alignItems="flex-start">
          <TextLink onPress={() => void openLink(link)} size="XL">
            {t('news:open_article')}
          </TextLink>
        </Flex>
      )}
      <Body paragraphs={paragraphs} />
      <Tags
        tags={tags?.tickers.map(({ id, label }) => ({
          label,
          type: TagType.Pill,
          variant: TagVariant.PrimaryColor,
          // The tag's id is the security's ULX and its label the ticker, so a company with
          // `eq-aaaaaa` and AAA opens as that id with `tickerValue` AAA.
          onPress: () => openSecurity({ id, tickerValue: label }),
        }))}
        title={t('news:relevant_tickers')}
      />
      <Tags
        tags={tags?.topics.map(({ label }) => ({
          label,
          type: TagType.Pill,
          variant: TagVariant.Secondary,
        }))}
        title={t('news:article_topics')}
      />
      <UIBlankSpace />
    </ScrollView>
  );
};
