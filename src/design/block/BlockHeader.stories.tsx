import { type ReactElement, useState } from 'react';
import { action } from '../../catalogue/actionLog';
import { defineStory, enumArgType, TEXT } from '../../catalogue/stories';
import { WhitePanel } from '../../catalogue/WhitePanel';
import { BlockHeader, MoreIcon, NextIcon } from './BlockHeader';

const ICONS = {
  '- NONE -': undefined,
  Next: <NextIcon onPress={action('clicked')} size="XL" />,
  More: <MoreIcon onPress={action('clicked')} size="XL" />,
};

interface BlockHeaderArgs {
  icon?: ReactElement;
  title: string;
}

const BlockHeaderStory = ({ icon, title }: BlockHeaderArgs) => {
  const [isVisible, setVisible] = useState(false);
  return (
    <WhitePanel>
      <BlockHeader
        isVisible={isVisible}
        onChangeVisibility={() => setVisible(!isVisible)}
        title={title}
      >
        {icon}
      </BlockHeader>
    </WhitePanel>
  );
};

export default defineStory({
  title: 'Block',
  name: 'Block Header',
  component: BlockHeaderStory,
  args: { icon: undefined, title: 'Block Header' },
  argTypes: { icon: enumArgType(ICONS), title: TEXT },
});
