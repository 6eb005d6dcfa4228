/*
 * Shows the security row in the catalogue. The sample arguments are turned into row props by
 * toRowProps, while isLoading is kept apart and swaps the row for its skeleton.
 */
import { action } from '../../../catalogue/actionLog';
import {
  SECURITY_ROW_ARG_TYPES,
  SECURITY_ROW_ARGS,
  type SecurityRowArgs,
  toRowProps,
} from '../../../catalogue/securityRowSample';
import { BOOLEAN, defineStory } from '../../../catalogue/stories';
import { SecurityRow } from './SecurityRow';

export default defineStory({
  title: 'Security',
  name: 'Row',
  component: ({ isLoading, ...args }: SecurityRowArgs & { isLoading: boolean }) => (
    <SecurityRow {...toRowProps(args)} isLoading={isLoading} onPress={action('Row pressed')} />
  ),
  args: { ...SECURITY_ROW_ARGS, isLoading: false },
  argTypes: { ...SECURITY_ROW_ARG_TYPES, isLoading: BOOLEAN },
});
