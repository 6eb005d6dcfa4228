/*
 * Shows the selector with the time frames of the price graph, and keeps the chosen one in the
 * story itself.
 */
import { useState } from 'react';
import { defineStory } from '../../catalogue/stories';
import { TimeFrame } from '../../core/model/appTypes';
import { GRAPH_TYPES } from '../../core/model/graphs/graphCatalogue';
import { ButtonsSelector } from './ButtonsSelector';

const ButtonsSelectorStory = () => {
  // Without this state the selector would get the same `selectedTimeFrame` again after every
  // change.
  const [selected, setSelected] = useState<TimeFrame>(TimeFrame.FRAME_1Y);
  return (
    <ButtonsSelector
      frames={GRAPH_TYPES.price.timeFrames}
      onTimeFrameChange={setSelected}
      selectedTimeFrame={selected}
    />
  );
};

export default defineStory({
  title: 'Controls',
  name: 'Buttons Selector',
  component: ButtonsSelectorStory,
});
