import { action } from '../../../catalogue/actionLog';
import {
  SECURITY_ROW_ARG_TYPES,
  SECURITY_ROW_ARGS,
  type SecurityRowArgs,
  toRowProps,
} from '../../../catalogue/securityRowSample';
import { defineStory } from '../../../catalogue/stories';
import { SecurityRowView } from './SecurityRow';

export default defineStory({
  title: 'Security',
  name: 'Row',
  component: (args: SecurityRowArgs) => (
    <SecurityRowView {...toRowProps(args)} onPress={action('Row pressed')} />
  ),
  args: SECURITY_ROW_ARGS,
  argTypes: SECURITY_ROW_ARG_TYPES,
});
