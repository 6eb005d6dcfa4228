import { Themes } from '../design/theme/themes';
import type { CatalogueAddress } from './addressTypes';

const ARG_PREFIX = 'arg.';

const isTheme = (name: string | null): name is Themes =>
  Object.values<string | null>(Themes).includes(name);

export const readCatalogueAddress = (): CatalogueAddress | undefined => {
  const settings = new URLSearchParams(window.location.search);
  const storyId = settings.get('catalogue');
  if (storyId === null) return undefined;
  const view = settings.get('view');
  const theme = settings.get('theme');
  return {
    storyId,
    view: view === 'story' || view === 'icons' ? view : undefined,
    theme: isTheme(theme) ? theme : undefined,
    args: Object.fromEntries(
      [...settings]
        .filter(([name]) => name.startsWith(ARG_PREFIX))
        .map(([name, value]) => [name.slice(ARG_PREFIX.length), value]),
    ),
  };
};
