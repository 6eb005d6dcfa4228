/*
 * Measures what the overview and the price target tab draw: bars, pointers and the texts around
 * them. The expected lengths and places are worked out from the numbers in the tables' own texts,
 * so drawing and text must agree. Bars grow and quotes arrive over time, so the tests wait for a
 * state and then measure. Warnings of the browser's console are gathered from the start, and the
 * two tests of the full-width phone expect none at their end.
 */
import type { Locator, Page } from 'playwright-core';
import { phone, prepareApp, signIn, until } from './harness';
import { createQuote, NIGHT, readTable, RETURNS, table } from './overviewTables';

const app = prepareApp();

const RANGE = '52-Week Range';
const RATINGS = 'Analyst Ratings';
const TARGET = 'Average Price Target';

/**
 * Keeps the phone's height and changes its width alone. The list of warnings goes on filling after
 * it is returned, so it has to be looked at last.
 */
const openSecurity = async (link: string, width = phone.width) => {
  await app.call('POST', '/test/reset', { now: NIGHT });
  const page = await app.open({
    path: `/?link=ulmara://security/${link}`,
    viewport: { ...phone, width },
  });
  const warnings: string[] = [];
  page.on('console', message => {
    if (message.type() === 'warning') warnings.push(message.text());
  });
  await signIn(page);
  return { page, warnings };
};

/**
 * Without the commas taken out, "123,456.00" would be read as 123. What follows the number, such
 * as a percent sign, is ignored.
 */
const toNumber = (text: string) => parseFloat(text.replaceAll(',', ''));

/** Waits until the bars have grown to these lengths. */
const untilLengths = (bars: Locator, side: 'width' | 'height', lengths: number[], within = 0.1) =>
  until(async () => {
    const boxes = await bars.evaluateAll(all =>
      all.map(bar => {
        const { width, top } = bar.getBoundingClientRect();
        // What lies below its slot is cut off.
        return { width, height: bar.parentElement!.getBoundingClientRect().bottom - top };
      }),
    );
    // A bar that is not there yet gives no number, and the comparison is then false, so the wait
    // goes on. With no limit given, a length must be right to within a tenth of a pixel.
    return lengths.every((length, index) => Math.abs(boxes[index]?.[side] - length) < within);
  });

/** Where the pointer's middle stands, from 0 at the low end of the axis to 1 at its high end. */
const getPointerPlace = (card: Locator) =>
  card.evaluate(element => {
    const axis = element.querySelector('[data-testid=axis]')!.getBoundingClientRect();
    const pointer = element.querySelector('[data-testid=pointer]')!.getBoundingClientRect();
    // With an axis from 20 that is 200 wide, and a pointer 10 wide at 115, this is (115 + 5 - 20)
    // / 200 = 0.5.
    return (pointer.x + pointer.width / 2 - axis.x) / axis.width;
  });

/** The texts that do not lie wholly within their card. */
const getStrayTexts = (page: Page, title: string) =>
  table(page, title).evaluate(card => {
    const { left, right } = card.getBoundingClientRect();
    return Array.from(card.querySelectorAll('[dir=auto]'))
      .filter(text => {
        const box = text.getBoundingClientRect();
        // Looks at the sides alone; a text that is too high is not found here.
        return box.left < left || box.right > right;
      })
      .map(text => text.textContent);
  });

it('the overview draws the price, grows its return bars, and its bubble follows a quote', async () => {
  const { page, warnings } = await openSecurity('eq-usfull');
  const chart = table(page, 'Price');
  await chart.frameLocator('iframe').getByText('USFL').waitFor();
  expect(await chart.boundingBox()).toMatchObject({ width: 370, height: 272 });

  const bars = table(page, RETURNS).getByTestId('bar');
  await bars.first().waitFor({ state: 'attached' });
  const returns = (await readTable(page, RETURNS)).filter(text => text.endsWith('%'));
  // The sign is dropped, since a loss has a bar with a length too.
  const sizes = returns.map(text => Math.abs(toNumber(text)));
  expect(sizes).toHaveLength(7);
  // The texts are rounded.
  const heights = sizes.map(size => (135.12 * size) / Math.max(...sizes));
  // The largest return gets 135.12 pixels and the others their share: beside 20%, a return of 5%
  // gets 33.78. The wider limit of 2 makes up for the rounding in the texts.
  await untilLengths(bars, 'height', heights, 2);

  // The first text is the low end, the third the price itself, and the fourth the high end.
  const [low, , , high] = (await readTable(page, RANGE)).map(toNumber);
  for (const place of [0.3, 0.7]) {
    // Between 100 and 200, the place 0.3 gives "130.00". Two decimals make it comparable with the
    // cell, which would have a comma from a thousand on.
    const price = (low + place * (high - low)).toFixed(2);
    await until(async () => {
      await app.call('POST', '/test/quotes', [createQuote('eq-usfull', Number(price), NIGHT)]);
      return (await readTable(page, RANGE))[2] === price;
    });
    // Read after the cell shows the price, and right to within 0.05 of the axis.
    expect(await getPointerPlace(table(page, RANGE))).toBeCloseTo(place, 1);
  }
  expect(warnings).toEqual([]);
});

it('the price target tab, opened after the answer, shows targets, ratings and their range', async () => {
  const { page, warnings } = await openSecurity('eq-nobuys');
  // The overview's values must be there before the tab is opened, because the count of requests
  // below is to show that the tab asks for nothing more.
  await page.getByText('*Annualized total returns').waitFor();
  await table(page, RANGE).getByTestId('bubble').waitFor();
  await page.getByRole('tab', { name: 'Price Target' }).click();
  // The first frame is the price chart of the overview, the second the chart of this tab.
  await page.frameLocator('iframe >> nth=1').getByText('Average target').waitFor();

  expect((await readTable(page, RATINGS)).join(' ')).toBe(
    '2.81 Hold Strong Buy 0 Buy 3 Hold 12 Sell 5 Strong Sell 1',
  );
  // The largest count, 12, gets the full 116.5 pixels, so 3 gets 29.125 and 0 no width at all.
  const widths = [0, 3, 12, 5, 1].map(count => (116.5 * count) / 12);
  await untilLengths(page.getByTestId('rating-bar'), 'width', widths);
  // Opacity is not passed on to the parts within, so each part is looked at by itself until all
  // have faded in.
  await until(() =>
    table(page, RATINGS).evaluate(card =>
      Array.from(card.querySelectorAll('div')).every(
        part => getComputedStyle(part).opacity === '1',
      ),
    ),
  );

  // The average stands in the texts twice, beside the axis at the third place and again at the
  // seventh; both must be the same number.
  const [low, , average, high, , , inTable] = (await readTable(page, TARGET)).map(toNumber);
  expect(inTable).toBe(average);
  expect(await getPointerPlace(table(page, TARGET))).toBeCloseTo((average - low) / (high - low), 1);
  const asked = await app.requests('/api/v3/data/keys');
  expect(asked.filter(({ body }) => body.currency && body.ids[0].id === 'eq-nobuys')).toHaveLength(
    1,
  );
  expect(warnings).toEqual([]);
});

it('a narrow phone has room for the ratings, and for the ends of a range of long prices', async () => {
  const { page } = await openSecurity('eq-usfull', 320);
  await table(page, RANGE).getByTestId('bubble').waitFor();
  await until(async () => {
    // A price far above the range becomes its new high end, which gives the longest text the card
    // has to fit.
    await app.call('POST', '/test/quotes', [createQuote('eq-usfull', 123456, NIGHT)]);
    return (await readTable(page, RANGE))[3] === '123,456.00';
  });
  expect(await getStrayTexts(page, RANGE)).toEqual([]);

  await page.getByRole('tab', { name: 'Price Target' }).click();
  // The texts can be measured once the last label of the ratings is in sight.
  await page.getByText('Strong Sell').last().waitFor();
  expect(await getStrayTexts(page, RATINGS)).toEqual([]);
});
