/*
 * Shows a titled group of tags that wraps over several lines, or nothing when there are none.
 */
import { View, type ViewStyle } from 'react-native';
import { Tag, type TagProps } from '../../../design/selectors/Tag';
import { TextLabel } from '../../../design/text/TextLabel';
import { Size } from '../../../design/tokens/sizes';

interface TagsProps {
  title: string;
  size?: Size;
  tags?: TagProps[];
}

const block: ViewStyle = { gap: 8 };
const lines: ViewStyle = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 };

/**
 * Comparing with 0 yields false for an empty list, where the bare length would leave a 0 to render
 * outside a text element. Missing tags count as empty.
 */
export const Tags = ({ title, size = Size.S, tags = [] }: TagsProps) =>
  tags.length > 0 && (
    <View style={block}>
      <TextLabel fontWeight="Medium" size="L">
        {title}
      </TextLabel>
      <View style={lines}>
        {tags.map((tag, position) => (
          <Tag key={position} size={size} {...tag} />
        ))}
      </View>
    </View>
  );
