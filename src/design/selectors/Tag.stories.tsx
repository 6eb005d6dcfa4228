import { defineStory, enumArgType, SIZE, TEXT } from '../../catalogue/stories';
import { Tag, type TagProps } from './Tag';
import { TagType, TagVariant } from './tagStyles';

export default defineStory({
  title: 'Base',
  name: 'Tag',
  component: (props: Pick<TagProps, 'size' | 'label' | 'variant' | 'type'>) => <Tag {...props} />,
  args: { size: 'M', label: 'Lorem ipsum', variant: 'default', type: 'tag' },
  argTypes: {
    size: SIZE,
    label: TEXT,
    variant: enumArgType(TagVariant),
    type: enumArgType(TagType),
  },
});
