import { action } from '../../catalogue/actionLog';
import { BOOLEAN, defineStory, TEXT } from '../../catalogue/stories';
import { EditableRow, type EditableRowProps } from './EditableRow';

interface EditableRowArgs extends Pick<
  EditableRowProps,
  'label' | 'subLabel' | 'deleted' | 'disabled'
> {
  editable: boolean;
}

const handlers = { onPress: action('onPress'), onDrag: action('onDrag') };
const onEdit = action('onEdit');

export default defineStory({
  title: 'Editable',
  name: 'Row',
  component: ({ editable, ...props }: EditableRowArgs) => (
    <EditableRow {...props} {...handlers} onEdit={editable ? onEdit : undefined} />
  ),
  args: {
    label: 'Lorem ipsum',
    subLabel: 'Lorem ipsum',
    deleted: false,
    disabled: false,
    editable: false,
  },
  argTypes: {
    label: TEXT,
    subLabel: TEXT,
    deleted: BOOLEAN,
    disabled: BOOLEAN,
    editable: BOOLEAN,
  },
});
