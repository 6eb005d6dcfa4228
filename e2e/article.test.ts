import type { Locator, Page } from 'playwright-core';
import { MORNING, prepareApp, signIn, until } from './harness';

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

beforeEach(() => app.call('POST', '/test/reset', { now: MORNING }));

const askHub = (path: string, body?: object) =>
  app.callSigned(body ? 'POST' : 'GET', HUB + path, body);

/** The hub's newest publication of a kind about a large company. */
const getNewest = async (kind: string): Promise<Publication> =>
  (await askHub(`/v2/recent?publicationTypes=${kind}&limit=1`, { ULXs: ['eq-usfull'] })).results[0];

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
  const row = page.getByRole('button', { name: publication.title }).last();
  // A press on a tab that is still sliding in may miss its row.
  await until(async () => Math.abs((await row.boundingBox())?.x ?? Infinity) < 1);
  return { page, row };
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
const press = (link: Locator) => link.press('Enter');

const getFrame = async (page: Page, title: string) => {
  const frame = page.getByTitle(title).contentFrame();
  await frame.locator('body > style').waitFor({ state: 'attached' });
  await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
  return frame;
};

it('a story leads to its security, and back to the list by way of the story', async () => {
  const story = await getNewest('mtn');
  const { source, paragraphs, companies, topics } = await askHub(`/news/${story.publicationId}`);
  const { page, row } = await listOnly(story);
  await row.click();
  const title = page.getByRole('heading', { name: story.title });
  await title.waitFor();
  const text = page.getByText(paragraphs[0]).last();
  expect(await text.innerText()).toBe(paragraphs.join('\n\n'));
  expect(await text.evaluate(element => getComputedStyle(element).userSelect)).toBe('text');
  for (const label of [source, 'Relevant Tickers', 'Article Topics', topics[0].name]) {
    await page.getByText(label, { exact: true }).last().waitFor();
  }

  const { ticker } = companies[0];
  await page.getByRole('button', { name: ticker, exact: true }).click();
  const security = page.getByRole('heading', { name: ticker, exact: true });
  await security.waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await security.waitFor({ state: 'detached' });
  await title.waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await row.waitFor();
});

it("a transcript has each turn under its speaker's name, in blocks", async () => {
  const transcript = await getNewest('transcripts');
  const { components } = await askHub(`/v2/transcript/${transcript.publicationId}`);
  const { page, row } = await listOnly(transcript);
  await row.click();
  const article = page.getByRole('heading', { name: transcript.title }).locator('../..');
  // After the title and the date.
  const lines = (await article.innerText()).split('\n').slice(2);
  const turns: string[] = components.flatMap(({ speakerName, text }: any) => [speakerName, text]);
  expect(lines.join(' ').trim()).toBe(turns.join(' ').replace(/\s+/g, ' '));
  expect(lines.length).toBeGreaterThan(turns.length);
});

it("an RSS item opens its outlet's page and leaves the list on show", async () => {
  // Under its own title it may stand in "Trending" too, whose rows need no article.
  const { page, row } = await listOnly({ ...(await getNewest('rss')), title: 'Only listed here' });
  expect(await opensOutside(page, () => row.click())).toContain(app.addressOf('/outlets/'));
  await page.getByRole('button', { name: 'Back', exact: true }).waitFor({ state: 'detached' });
  await row.waitFor();
});

it('an RSS item whose page the browser has blocked stays, with a link to press', async () => {
  const { page, row } = await listOnly({ ...(await getNewest('rss')), title: 'Only listed here' });
  // As browsers do when the answer comes long after the press.
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await row.click();
  const link = page.getByRole('link', { name: 'Open the article' });
  expect(await opensOutside(page, () => link.click())).toContain(app.addressOf('/outlets/'));
});

it('a press release that fails to load comes with "Reload"', async () => {
  const release = await getNewest('pressRelease');
  const path = `${HUB}/press-releases/${release.publicationId}/raw`;
  await app.answer({ method: 'GET', path, status: 503 });
  const { page, row } = await listOnly(release);
  await row.click();
  await page.getByText('Something went wrong.').waitFor();
  await page.getByRole('button', { name: 'Reload' }).click();
  const frame = await getFrame(page, release.title);
  await frame.getByRole('heading', { name: release.title }).waitFor();
});

const PAGE = `<!doctype html><html><head>
  <meta http-equiv="refresh" content="0; url=/elsewhere">
  <script>location.href = '/elsewhere'</script>
</head><body onload="location.href = '/elsewhere'">
  <a href="/logo"> <img src="data:," alt="Logo"> </a>
  <h1>Results</h1><noscript><p>Read on</p></noscript>
  <p id="lines">Revenue 12<br>5 offices<br>Rome</p><p id="gap">a<br> <br>b</p>
  <table><tr><td style="min-width: 900px">Wide</td></tr></table>
  <a href="../more"><b>More</b></a> <a href="#end">To the end</a>
  <div style="height: 3000px"></div><p id="end">End</p>
</body></html>`;

it("a press release takes the app's looks, stays, and reaches neither its storage nor its history", async () => {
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

  expect(
    await frame.locator('body').evaluate(() => {
      const wrapper = document.querySelector('table')!.parentElement!;
      const readStorage = () => {
        try {
          return sessionStorage.length;
        } catch (error) {
          return (error as Error).name;
        }
      };
      return {
        stolen: readStorage(),
        scheme: getComputedStyle(document.documentElement).colorScheme,
        images: document.images.length,
        links: Array.from(document.links, link => link.textContent),
        lines: document.getElementById('lines')!.innerText,
        gap: document.getElementById('gap')!.innerText,
        withoutScripts: document.querySelector('h1 + p')!.innerHTML,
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
    withoutScripts: 'Read on',
    tableScrolls: true,
    pageScrolls: false,
  });

  // Another window's message is no link: the first tab to open is that of the press.
  await page.evaluate(() => postMessage(`${location.origin}/forged`, '*'));
  expect(await opensOutside(page, () => press(frame.getByRole('link', { name: 'More' })))).toBe(
    app.addressOf(`${HUB}/press-releases/more`),
  );
  await press(frame.getByRole('link', { name: 'To the end' }));
  expect(await frame.locator('body').evaluate(() => scrollY)).toBeGreaterThan(2000);
  expect(page.context().pages()).toHaveLength(1);
  await page.evaluate(() => history.back());
  await page.getByTitle(release.title).waitFor({ state: 'detached' });
  await row.waitFor();
  expect(sent).toHaveLength(1);
  expect(sent[0]).not.toHaveProperty('authorization');
  expect(sent[0]).not.toHaveProperty('cookie');
});

it('a story that is gone says so, and leaves the way back', async () => {
  const { page, row } = await listOnly(made('mtn'));
  await row.click();
  await page.getByText('This is not available.').waitFor();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await row.waitFor();
});
