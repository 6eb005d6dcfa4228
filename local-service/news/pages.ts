/*
 * Builds the HTML of press releases, of articles by other publishers and of companies' pages for
 * investors. A release is a whole document with its own style, made from the publication, its text
 * and facts looked up for the company; the other two hand a title and paragraphs to createPage.
 * Profile, head office and officers are derived from the equity each time, so a release and the
 * investors page it links to agree on them.
 */
import { localTime } from '../market/calendar';
import type { Equity } from '../market/instruments';
import { headOfficeOf } from '../market/metaKeys';
import { exchangeNames } from '../market/places';
import { createDocument, createPage, escapeHtml, toParagraphs } from '../pages/html';
import { officersOf } from './names';
import type { Publication, Text } from './publication';
import { nameOf } from './subjects';
import { tradeOf } from './trades';
import { fullDate } from './words';

/**
 * The first row holds the column headings, and the first cell of each later row becomes that row's
 * heading. Cells are escaped here because they go straight into the markup.
 */
const tableOf = ([head, ...rows]: string[][]) => {
  // Takes the scope first, so that the result can be passed to map for the columns and called
  // directly for a row.
  const heading = (scope: string) => (text: string) =>
    `<th scope="${scope}">${escapeHtml(text)}</th>`;
  const lines = rows.map(
    ([name, ...cells]) =>
      `<tr>${heading('row')(name)}${cells.map(text => `<td>${escapeHtml(text)}</td>`).join('')}</tr>`,
  );
  return `<h2>Quarterly figures (unaudited)</h2>
<table>
<tr>${head.map(heading('col')).join('')}</tr>
${lines.join('\n')}
</table>`;
};

/**
 * Draws the company's initial in a circle. The encoding turns the drawing's double quotes and
 * angle brackets into percent codes; left as they are, the first quote would end the src attribute
 * that holds the address.
 */
const logoOf = ({ name }: Equity) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48"><circle cx="24" cy="24" r="22" fill="none" stroke="currentColor" stroke-width="3"/><text x="24" y="33" font-size="26" font-family="sans-serif" text-anchor="middle">${name[0]}</text></svg>`,
  )}`;

/**
 * Returns plain text, not markup: both callers pass it through toParagraphs.
 */
const profileOf = (equity: Equity) => {
  const { business, customers } = tradeOf(equity.industry);
  return `${equity.name} serves ${customers}, with a focus on ${business}. It has its head office in ${headOfficeOf(equity).city}, and its shares are listed under the symbol ${equity.ticker} (${exchangeNames[equity.exchange]}).`;
};

/** The id of a company's page for investors among the outside pages. */
export const INVESTORS = 'investors-';

/** It sets no colours: the app gives the page its own. */
const RELEASE_STYLE = `body { max-width: 720px; margin: 0 auto; padding: 0 16px; font-family: sans-serif; line-height: 1.5; }
h1 { line-height: 1.3; }
h2 { margin-top: 1.6em; font-size: 1em; }
table { min-width: 680px; border-collapse: collapse; font-variant-numeric: tabular-nums; }
th, td { padding: 6px 0 6px 16px; text-align: right; white-space: nowrap; }
th:first-child { padding-left: 0; font-weight: normal; text-align: left; }
tr:first-child { border-bottom: 1px solid; }`;

/** A press release as its company sends it. */
export const createReleasePage = (
  { id, time, instruments }: Publication,
  { title, paragraphs: [lead, ...rest], table }: Text,
  linkTo: (id: string) => string,
) => {
  // The cast checks nothing at run time: a release must have its company as the first instrument.
  const equity = instruments[0] as Equity;
  const name = escapeHtml(nameOf(equity));
  const { city, phone, domain } = headOfficeOf(equity);
  const { relations, press } = officersOf(equity);
  // The investors link is INVESTORS followed by the company's ULX, so whatever resolves page ids
  // has to use the same prefix. The newsroom link carries the id of this very release.
  const [investors, newsroom] = [INVESTORS + equity.ULX, id].map(page => escapeHtml(linkTo(page)));
  // Taken from the time of publication, not from the present, so the page shows the same date
  // whenever it is opened.
  const dateline = `${city.toUpperCase()}, ${fullDate(localTime(time).day)}`;
  // The dateline is joined to the lead, so that both stand in one paragraph. A text without a
  // table leaves an empty line in its place, with no heading for the figures.
  return createDocument(
    title,
    RELEASE_STYLE,
    `<a href="${investors}"><img src="${logoOf(equity)}" alt="${name}" width="48" height="48"></a>
<h1>${escapeHtml(title)}</h1>
${toParagraphs([`${dateline} – ${lead}`, ...rest])}
${table ? tableOf(table) : ''}
<h2>About ${name}</h2>
${toParagraphs([profileOf(equity)])}
<p>More is on the company's <a href="${investors}">page for investors</a>, and this release is also in its <a href="${newsroom}">newsroom</a>.</p>
<h2>Contacts</h2>
<p>${relations}<br>Investor Relations<br>${phone}<br>investors@${domain}<br><br>${press}<br>Media Relations<br>press@${domain}</p>`,
  );
};

/** Stands in for the site of whoever has published something. */
export const createOutletPage = ({ source, time, instruments }: Publication, text: Text) => {
  // Without a source the first instrument's name signs the article, so a publication that has no
  // instruments must name its source, as newswire stories do.
  const byline = `${source ?? instruments[0].name} · ${fullDate(localTime(time).day)}`;
  return createPage(text.title, toParagraphs([byline, ...text.paragraphs]));
};

export const createInvestorsPage = (equity: Equity) => {
  const { phone, domain } = headOfficeOf(equity);
  // The same officer as in the contacts of the company's releases, since officersOf derives the
  // names from ULX alone.
  const contact = `Questions go to ${officersOf(equity).relations}: ${phone}, investors@${domain}.`;
  return createPage(
    `${equity.name}: Investor Relations`,
    toParagraphs([profileOf(equity), contact]),
  );
};
