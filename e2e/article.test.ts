import type { Locator, Page } from 'playwright-core';
import { MORNING, prepareApp, signIn } from './harness';

const app = prepareApp();

const HUB = '/api/v1/pubhub';

interface Publication {
  publicationId: string;
  publicationType: string;
  title: string;
}

const made = (publicationType: string): Publication => ({
  publicationId: 'made-1',
  publicationType,
  title: 'Made for this test',
});

const openLatest = async (theme = 'ORIGINAL_THEME') => {
  const page = await app.open();
  await page.evaluate(name => sessionStorage.setItem('themeName', name), theme);
  await page.reload();
  await signIn(page);
  await page.getByRole('tab', { name: 'News' }).click();
  await page.getByText('Latest', { exact: true }).click();
  return page;
};

/** The news tab with one row, since the tab itself lists nothing but stories. */
const listOnly = async (publication: Publication, theme?: string) => {
  const record = { publicationDate: new Date(MORNING).toISOString(), ...publication };
  const body = { results: [record], pagination: {} };
  await app.answer({ method: 'POST', path: `${HUB}/v2/recent`, body });
  const page = await openLatest(theme);
  return { page, row: page.getByRole('button', { name: publication.title }).last() };
};

/** The address of the tab that opens. */
const opensOutside = async (page: Page, act: () => Promise<void>) => {
  const [outside] = await Promise.all([page.context().waitForEvent('page'), act()]);
  await outside.waitForURL(/^http/);
  const address = outside.url();
  await outside.close();
  return address;
};

/** The frame has a process of its own, to which a mouse finds the way only once it is painted. */
const press = (link: Locator) => link.dispatchEvent('click');

const getFrame = async (page: Page, title: string) => {
  const element = await page.getByTitle(title).elementHandle();
  const frame = (await element!.contentFrame())!;
  await frame.locator('.table-wrapper').first().waitFor();
  await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
  return frame;
};

const PAGE = `<!doctype html><html><head><script>
  try { window.stolen = sessionStorage.length } catch (error) { window.stolen = error.name }
</script></head><body>
  <a href="/logo"> <img src="data:," alt="Logo"> </a>
  <h1>Results</h1>
  <p id="lines">Revenue 12<br>5 offices<br>Rome</p><p id="gap">a<br> <br>b</p>
  <table><tr><td style="min-width: 900px">Wide</td></tr></table>
  <a href="../more"><b>More</b></a> <a href="#end">To the end</a>
  <div style="height: 3000px"></div><p id="end">End</p>
</body></html>`;

it("a press release takes the app's looks, and reaches neither its storage nor its history", async () => {
  const release = made('pressRelease');
  const { page, row } = await listOnly(release, 'MIDNIGHT_THEME');
  const sent: object[] = [];
  await page.route('**/raw', async route => {
    sent.push(await route.request().allHeaders());
    await route.fulfill({ contentType: 'text/html', body: PAGE });
  });
  await page.context().addCookies([{ name: 'session', value: '1', url: app.addressOf('/') }]);
  await row.click();
  const frame = await getFrame(page, release.title);
  const steps = await page.evaluate(() => history.length);

  expect(
    await frame.evaluate(() => {
      const wrapper = document.querySelector('table')!.parentElement!;
      return {
        stolen: (window as any).stolen,
        scheme: getComputedStyle(document.documentElement).colorScheme,
        images: document.images.length,
        links: Array.from(document.links, link => link.textContent),
        lines: document.getElementById('lines')!.innerText,
        gap: document.getElementById('gap')!.innerText,
        tableScrolls: wrapper.scrollWidth > wrapper.clientWidth,
        pageScrolls: document.documentElement.scrollWidth > innerWidth,
      };
    }),
  ).toEqual({
    stolen: 'SecurityError',
    scheme: expect.stringContaining('dark'),
    images: 0,
    links: ['More', 'To the end'],
    lines: 'Revenue 12\n5 offices\nRome',
    gap: 'a\nb',
    tableScrolls: true,
    pageScrolls: false,
  });

  // Another window's message is no link: the first tab to open is that of the press.
  await page.evaluate(() => postMessage({ link: `${location.origin}/forged` }, '*'));
  expect(await opensOutside(page, () => press(frame.getByText('More')))).toBe(
    app.addressOf(`${HUB}/press-releases/more`),
  );
  await press(frame.getByText('To the end'));
  await frame.waitForFunction(() => scrollY > 2000);
  expect(page.context().pages()).toHaveLength(1);
  expect(await page.evaluate(() => history.length)).toBe(steps);
  expect(sent).toHaveLength(1);
  expect(sent[0]).not.toHaveProperty('authorization');
  expect(sent[0]).not.toHaveProperty('cookie');
});

it('a story that cannot be loaded gives an alert, then an empty page to go back from', async () => {
  const { page, row } = await listOnly(made('mtn'));
  await row.click();
  const alert = page.getByRole('alertdialog', { name: 'Request failed with status code 404' });
  await alert.waitFor();
  expect(await alert.locator('h2').count()).toBe(0);
  await alert.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await row.waitFor();
});
