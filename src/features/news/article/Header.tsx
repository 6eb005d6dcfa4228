/*
 * Shows the article's title above a line with its date and, if there is one, its source.
 */
import { View, type ViewStyle } from 'react-native';
import { TextLabel } from '../../../design/text/TextLabel';

interface HeaderProps {
  title?: string;
  formattedDate: string;
  source?: string;
}

const header: ViewStyle = { gap: 4 };
/**
 * Wraps, so a long source moves below the date.
 */
const byline: ViewStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: 6,
};

/**
 * The source is turned into a boolean first: an empty string left by `&&` would be rendered
 * outside a text element, which React Native does not allow.
 */
export const Header = ({ title, formattedDate, source }: HeaderProps) => (
  <View style={header}>
    <TextLabel fontWeight="Medium" role="heading" selectable size="XXXL">
      {title}
    </TextLabel>
    <View style={byline}>
      <TextLabel selectable size="XL" textTheme="Secondary">
        {formattedDate}
      </TextLabel>
      {!!source && (
        <>
          <TextLabel size="XS" textTheme="Secondary">
            •
          </TextLabel>
          <TextLabel selectable size="XL" textTheme="Secondary">
            {source}
          </TextLabel>
        </>
      )}
    </View>
  </View>
);
