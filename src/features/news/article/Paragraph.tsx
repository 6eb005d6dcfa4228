/*
 * Shows one or more blocks of text, below a title if there is one.
 */
import { View, type ViewStyle } from 'react-native';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ArticleParagraph } from './ArticleContent';

const paragraph: ViewStyle = { gap: 4 };
const blocks: ViewStyle = { gap: 14 };

/**
 * `[text].flat()` makes a list of either form: "A" becomes ["A"], and ["A", "B"] stays as it is.
 */
export const Paragraph = ({ title, text }: ArticleParagraph) => (
  <View style={paragraph}>
    {!!title && (
      <TextLabel fontWeight="Medium" selectable size="L">
        {title}
      </TextLabel>
    )}
    <View style={blocks}>
      {[text].flat().map((block, position) => (
        <TextLabel key={position} selectable size="XL" textTheme="Secondary">
          {block}
        </TextLabel>
      ))}
    </View>
  </View>
);
