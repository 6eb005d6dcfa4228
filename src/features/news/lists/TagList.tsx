import type { ViewStyle } from 'react-native';
import { Flex } from '../../../design/layout/Flex';
import { Tag, type TagProps } from '../../../design/selectors/Tag';
import { Size } from '../../../design/tokens/sizes';

interface TagListProps extends Pick<TagProps, 'size' | 'variant' | 'type'> {
  tags: readonly string[];
  /** The tags beyond it are counted in a last one. 0 is no limit. */
  limit?: number;
}

const strip: ViewStyle = { gap: 4 };

const getLabels = (tags: readonly string[], limit?: number) => {
  const distinct = [...new Set(tags)];
  if (!limit || distinct.length <= limit) return distinct;
  return [...distinct.slice(0, limit), `+${distinct.length - limit}`];
};

/** Tags side by side, each of them once. */
export const TagList = ({ tags, size = Size.S, variant, type, limit }: TagListProps) => (
  <Flex flex={0} horizontal style={strip}>
    {getLabels(tags, limit).map(label => (
      <Tag key={label} label={label} size={size} type={type} variant={variant} />
    ))}
  </Flex>
);
