/*
 * Invents a company and writes of its share offering or its bankruptcy. Both writers take a turn,
 * which supplies the root of the company's name, and get the rest from unlisted with the help of
 * the draft. The amounts are drawn as plain numbers in millions and formatted afterwards, so that
 * figures within a story follow from one another.
 */
import { industries } from '../../market/industries';
import { places } from '../../market/places';
import type { Draft } from '../draft';
import { CHANGING_BROKERS, personOf, STEADY_BROKERS, unlistedRoot } from '../names';
import { quoted } from '../phrases';
import type { Writer } from '../publication';
import { tradeOf } from '../trades';
import { amount, figure, money, roundAmount, weekday } from '../words';

/* Companies that the market does not have: only they go public or bankrupt. */

const unlisted = (draft: Draft, turn: number) => {
  // One industry supplies both the second word of the name and the trade, so the name suits the
  // business described.
  const industry = draft.pick(...industries);
  return {
    name: `${unlistedRoot(turn)} ${draft.pick(...industry.words)}`,
    city: draft.pick(...(places.US?.cities ?? [])),
    chief: personOf(draft.seed),
    ...tradeOf(industry),
  };
};

export const flotation =
  (turn: number): Writer =>
  draft => {
    const { name, city, chief, business, customers, risk } = unlisted(draft, turn);
    // Millions of shares in halves: a draw of 25 gives 12.5 million, and 60 gives 30. Only halves
    // are printed with a decimal.
    const shares = draft.count(8, 60) / 2;
    const low = draft.count(12, 28);
    // The range always runs from low to low plus 2, while the price runs from low minus 1 to low
    // plus 4. With low at 20, a price of 19 is below, 20 to 22 within, and 23 or 24 above.
    const price = low + draft.count(-1, 4);
    const dollars = (value: number) => money(value, 'USD', 0);
    const range = `${dollars(low)} to ${dollars(low + 2)}`;
    const count = `${figure(shares, shares % 1 ? 1 : 0)} million shares`;
    const place = price < low ? 'below' : price > low + 2 ? 'above' : 'within';
    const today = weekday(draft.day);
    // Millions of shares times dollars gives millions of dollars. For 12.5 million shares, a low
    // of 20 and a price of 23, the offering raised 287.5 million, could raise at most 275 by its
    // range, and sought about 250.
    const raised = amount(shares * price);
    const most = amount(shares * (low + 2));
    const sought = roundAmount(shares * low);
    // Title and lead are picked as a pair because each pair tells a different stage: priced, sold,
    // terms set, or just filed. The last two must not give away the final price.
    const [title, lead] = draft.pick(
      [
        `${name} prices IPO at ${dollars(price)} a share, ${place} its range`,
        `${name} priced its initial public offering of ${count} at ${dollars(price)} each on ${today}, ${place} the marketed range of ${range}, to raise ${raised}.`,
      ],
      [
        `${name} raises ${raised} in initial public offering`,
        `${name} said on ${today} that it raised ${raised} by selling ${count} at ${dollars(price)} each in its initial public offering.`,
      ],
      [
        `${name} sets IPO terms, seeks up to ${most}`,
        `${name} plans to offer ${count} at ${range} each in its initial public offering and could raise up to ${most}, a filing showed on ${today}.`,
      ],
      [
        `${name} files to go public in offering of about ${sought}`,
        `${name} filed on ${today} for an initial public offering that it expects to raise about ${sought}. It has not yet set a price range.`,
      ],
    );
    // These paragraphs follow any of the four leads, so they mention neither price nor range.
    // Revenue is scaled to the offering: for 250 million sought it lies between 175 and 600
    // million.
    return {
      title,
      paragraphs: [
        lead,
        `The ${city} company, which focuses on ${business}, had revenue of ${amount(shares * low * draft.between(0.7, 2.4))} last year, up ${draft.count(12, 58)}%. It lists ${risk} among the risks to its business.`,
        `"${draft.pick(`Going public gives ${name} the means to reach many more ${customers}`, `We have built ${name} patiently, and we intend to run it the same way in public`, `The offering lets ${name} invest ahead of demand`)}," Chief Executive ${chief} said.`,
        `The proceeds are meant for ${draft.pick('expansion and general purposes', 'repaying debt', 'product development and hiring', 'acquisitions')}. ${draft.pick(...STEADY_BROKERS)} and ${draft.pick(...CHANGING_BROKERS)} are leading the offering.`,
      ],
    };
  };

export const bankruptcy =
  (turn: number): Writer =>
  draft => {
    const { name, city, chief, business, customers, costs, risk } = unlisted(draft, turn);
    const owed = draft.between(90, 1800);
    // Formatted once, so that title and text name the same debt. The new loans below are 12% of
    // the unrounded sum: 60 million on a debt of 500 million.
    const debt = roundAmount(owed);
    // Any title has to fit the single plan told below, in which the lenders exchange their claims
    // for ownership.
    return {
      title: draft.pick(
        `${name} files for bankruptcy with ${debt} of debt`,
        `${name} seeks court protection from creditors`,
        `Lenders to take over ${name} in bankruptcy deal`,
      ),
      paragraphs: [
        `${name}, a privately held ${city} company that focuses on ${business}, filed for bankruptcy protection on ${weekday(draft.day)}, listing ${debt} of debt. It blamed ${risk} and higher ${costs}.`,
        `Under a plan agreed with most of its lenders, they would exchange their claims for ownership of the business. They have also promised ${roundAmount(owed * 0.12)} of new loans to keep it running.`,
        `"${name} will go on serving ${customers} throughout this process," Chief Executive ${chief} said. The company expects to leave court protection within ${draft.pick('four', 'six', 'nine')} months.`,
        quoted(
          draft,
          draft.pick(
            'The debt was taken on when money was cheap, and it could not be refinanced at current rates',
            'The business is viable, but its balance sheet was not',
            'Unsecured creditors should not expect to recover much',
          ),
          'credit analyst',
        ),
      ],
    };
  };
