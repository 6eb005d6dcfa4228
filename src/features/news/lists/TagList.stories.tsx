import { defineStory, enumArgType, NUMBER, toCount } from '../../../catalogue/stories';
import { TagType } from '../../../design/selectors/tagStyles';
import { TagList } from './TagList';

interface TagListArgs {
  length: number;
  type: TagType;
  limit: number;
}

/** Three or four letters, none of them twice. */
const createTag = () => {
  const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  const draw = () => letters.splice(Math.floor(Math.random() * letters.length), 1)[0];
  return Array.from({ length: Math.random() < 0.5 ? 3 : 4 }, draw).join('');
};

export default defineStory({
  title: 'Tag',
  name: 'List',
  component: ({ length, type, limit }: TagListArgs) => (
    <TagList
      limit={toCount(limit)}
      tags={Array.from({ length: toCount(length) }, createTag)}
      type={type}
    />
  ),
  args: { length: 5, type: TagType.Tag, limit: 3 },
  argTypes: { length: NUMBER, type: enumArgType(TagType), limit: NUMBER },
});
