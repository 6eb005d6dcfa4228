import type { GraphStylePreset, GraphStyleType } from '../appTypes';
import type { ValueOf } from '../types';

/** Several commands that belong together. */
export const GraphPreset = { PRICE_TARGET: 'PRICE_TARGET' } as const;
export type GraphPreset = ValueOf<typeof GraphPreset>;

interface PresetGraph {
  command: string;
  viewIndex?: number;
  type?: GraphStyleType | GraphStylePreset;
}

export const GRAPH_PRESETS_CONFIG: Readonly<Record<GraphPreset, { graphs: PresetGraph[] }>> = {
  [GraphPreset.PRICE_TARGET]: {
    graphs: [
      { command: 'price' },
      { command: 'gf.estpt_low' },
      { command: 'gf-price-frequency' },
      { command: 'gf.estpt_high' },
    ],
  },
};
