import type { Themes } from '../design/theme/themes';

/** What the browser's address asks the catalogue to show. */
export interface CatalogueAddress {
  /** Empty: the list. */
  storyId: string;
  /** The story alone, or all icons. */
  view?: 'story' | 'icons';
  theme?: Themes;
  /** Starting values by argument name. */
  args: Readonly<Record<string, string>>;
}
