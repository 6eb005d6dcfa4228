import type { ArticleParagraph } from './ArticleContent';
import { Paragraph } from './Paragraph';

interface BodyProps {
  paragraphs?: ArticleParagraph[];
}

export const Body = ({ paragraphs = [] }: BodyProps) => {
  if (paragraphs.length === 0) return null;
  if (paragraphs.some(({ title }) => title)) {
    return paragraphs.map(({ title, text }, position) => (
      <Paragraph key={position} text={text} title={title} />
    ));
  }
  // On phones a selection ends with its text, so one text lets the user copy all of it.
  return <Paragraph text={paragraphs.flatMap(({ text }) => text).join('\n\n')} />;
};
