import { defineStory } from '../../catalogue/stories';
import { WhitePanel } from '../../catalogue/WhitePanel';
import { BlockFooter } from './BlockContent';

export default defineStory({
  title: 'Block',
  name: 'Block Footer (Blank)',
  component: () => (
    <WhitePanel>
      <BlockFooter />
    </WhitePanel>
  ),
});
