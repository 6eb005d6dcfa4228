import { PublicationType } from '../../src/core/model/appTypes';
import type { MtnTopicsCode } from '../../src/core/model/news/codes';
import type { ValueOf } from '../../src/core/model/types';
import type { Instrument } from '../market/instruments';
import type { Draft } from './draft';

export type Topic = ValueOf<typeof MtnTopicsCode>;

export const Kind = { ...PublicationType, newsletter: 'newsletter' } as const;
export type Kind = ValueOf<typeof Kind>;

export interface Turn {
  speakerName: string;
  text: string;
}

export interface Text {
  title: string;
  /** A transcript has turns in their place. */
  paragraphs: string[];
  turns?: Turn[];
  /** Rows of cells; the first row and the first cell of each are headings. */
  table?: string[][];
}

export type Writer = (draft: Draft) => Text;

/** What will appear and when. It is settled without any price; only `writer` reads the market. */
export interface Plan {
  readonly kind: Kind;
  /** Epoch milliseconds. */
  readonly time: number;
  /** Main listings only. The first is its subject. */
  readonly instruments: readonly Instrument[];
  readonly topics: readonly Topic[];
  /** The newswire, an outlet or a newsletter; none where a company speaks for itself. */
  readonly source?: string;
  readonly writer: Writer;
}

export interface Publication extends Plan {
  readonly id: string;
}
