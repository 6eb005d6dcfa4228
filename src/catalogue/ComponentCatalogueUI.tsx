import { memo, useState } from 'react';
import { useBackButton } from '../design/overlay/useBackButton';
import { readCatalogueAddress } from './catalogueAddress';
import { findStory, type ListedStory } from './registry';
import { StoryList } from './StoryList';
import { StoryView } from './StoryView';

/** Stands before the story, so that a sheet in it takes the back button later and is asked first. */
const BackToList = ({ onBack }: { onBack: () => void }) => {
  useBackButton(onBack);
  return null;
};

/** The list of stories, or the chosen one. Takes no inputs, so that a theme flip rebuilds nothing. */
export const ComponentCatalogueUI = memo(() => {
  const [address] = useState(readCatalogueAddress);
  const [story, setStory] = useState<ListedStory | undefined>(
    () => address && findStory(address.storyId),
  );
  // What the address gives counts for its own story, and once.
  const [givenArgs, setGivenArgs] = useState(address?.args);
  const close = () => {
    setStory(undefined);
    setGivenArgs(undefined);
  };
  return story ? (
    <>
      <BackToList onBack={close} />
      <StoryView key={story.id} givenArgs={givenArgs} onBack={close} story={story} />
    </>
  ) : (
    <StoryList onSelect={setStory} />
  );
});
ComponentCatalogueUI.displayName = 'ComponentCatalogueUI';
