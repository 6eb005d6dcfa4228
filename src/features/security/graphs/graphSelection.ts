import { TimeFrame } from '../../../core/model/appTypes';
import { GRAPH_TYPES } from '../../../core/model/graphs/graphCatalogue';
import { type GraphSubType, GraphType } from '../../../core/model/graphs/graphKinds';

export interface GraphSelection {
  type: GraphType;
  subType?: GraphSubType;
  frame: TimeFrame;
}

export const initialSelection: GraphSelection = {
  type: GraphType.PRICE,
  frame: TimeFrame.FRAME_1Y,
};

/** Sub type and time frame stay as long as the type offers them. */
export const changeSelection = (
  selection: GraphSelection,
  change: Partial<GraphSelection>,
): GraphSelection => {
  const { type, subType, frame } = { ...selection, ...change };
  const { subTypes, timeFrames } = GRAPH_TYPES[type];
  const usualFrame = timeFrames.includes(TimeFrame.FRAME_10Y)
    ? TimeFrame.FRAME_10Y
    : TimeFrame.FRAME_1Y;
  return {
    type,
    subType: subType && subTypes.includes(subType) ? subType : subTypes[0],
    frame: timeFrames.includes(frame) ? frame : usualFrame,
  };
};
