import type { Page } from 'playwright-core';

/** The events of the product analytics so far, each as its name and its properties. */
export const getTracked = (page: Page): Promise<[string, any][]> =>
  page.evaluate(() =>
    (window as any).trackerLog
      .filter(({ call }: any) => call === 'track')
      .map(({ values }: any) => values),
  );

export const getTabViews = async (page: Page) =>
  (await getTracked(page))
    .filter(([name, view]) => name === 'Screen View' && view.tab !== 'NONE')
    .map(([, { to, tab }]) => `${to}: ${tab}`);
