// No screen uses this yet.
import { useState } from 'react';
import { TextLabel } from '../text/TextLabel';
import { Block } from './Block';
import { BlockContent, BlockFooter } from './BlockContent';
import { BlockHeader } from './BlockHeader';

export interface BlankBlockProps {
  title: string;
  body: string;
}

/** A card with a text that its header folds away. */
export const BlankBlock = ({ title, body }: BlankBlockProps) => {
  const [isVisible, setVisible] = useState(true);
  return (
    <Block>
      <BlockHeader
        isVisible={isVisible}
        onChangeVisibility={() => setVisible(!isVisible)}
        title={title}
      />
      {isVisible && (
        <>
          <BlockContent alignItems="flex-start" justifyContent="flex-start" width="Fill">
            <TextLabel lineHeight="Standard" size="M">
              {body}
            </TextLabel>
          </BlockContent>
          <BlockFooter />
        </>
      )}
    </Block>
  );
};
