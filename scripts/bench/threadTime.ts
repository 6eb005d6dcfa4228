import type { Browser, Page } from 'playwright-core';
import { phone } from '../../e2e/harness';

/** Gives a function that tells how long the page's main thread works during a step, in milliseconds. */
export const createStopwatch = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
  return async (step: () => Promise<unknown>) => {
    const start = await read();
    await step();
    // The second frame begins when the first one is painted.
    await page.evaluate(
      'new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done)))',
    );
    return (await read()) - start;
  };
};

const PLAIN_TABLE = `
<style>
  table { table-layout: fixed; width: ${16 * 90}px; border-spacing: 0; font: 12px sans-serif }
  td { width: 90px; height: 40px; padding: 0; text-align: right }
</style>
<table>${`<tr><td>TICKER</td>${'<td class="number">0</td>'.repeat(15)}</tr>`.repeat(300)}</table>
<script>
  const cells = document.querySelectorAll('.number');
  const fill = () => cells.forEach(cell => (cell.textContent = (Math.random() * 1000).toFixed(2)));
</script>`;

/** Gives a function that sets all 4,500 numbers of a plain HTML table, and tells what that took. */
export const createBaseline = async (browser: Browser) => {
  const page = await browser.newPage({ viewport: phone });
  await page.setContent(PLAIN_TABLE);
  const time = await createStopwatch(page);
  return () => time(() => page.evaluate('fill()'));
};
