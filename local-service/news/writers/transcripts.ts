/*
 * Writes an earnings call as a list of speaking turns. The transcript writer gathers facts and
 * figures once in callOf and hands that object to presentation, for the prepared remarks, and to
 * exchanges, for the possible questions with their answers. It then selects four of those, gives
 * each an asker, and closes with the chief and the operator. Because both halves read the same
 * object, the answers cannot contradict the figures in the remarks.
 */
import { analystsOf } from '../../market/estimates';
import type { Draft } from '../draft';
import { bySign } from '../moves';
import { analystOf, firstName, personOf, STEADY_BROKERS } from '../names';
import type { Turn, Writer } from '../publication';
import { reportOf, upFrom } from '../quarters';
import {
  amount,
  capital,
  date,
  figure,
  inTurn,
  money,
  percent,
  sentences,
  shortDate,
} from '../words';
import { factsOf } from './companyStories';

const OPERATOR = 'Operator';
/**
 * Has to stay at or below the number of exchanges, which is seven, or a question would be asked
 * twice.
 */
const QUESTIONS = 4;

/**
 * The parts are whole sentences with their own punctuation; joining them into one text is left to
 * sentences.
 */
const turn = (speakerName: string, ...parts: (string | false)[]): Turn => ({
  speakerName,
  text: sentences(...parts),
});

const callOf = (draft: Draft) => {
  const facts = factsOf(draft);
  const report = reportOf(draft.company, draft.day);
  const sum = (millions: number) => amount(millions, facts.currency);
  // The report is spread after the facts, so it would win if both had a field of the same name.
  // Growth means strictly higher revenue than a year ago; equal revenue takes the cautious wording
  // throughout the call.
  return { ...facts, ...report, sum, isGrowing: report.now.revenue > report.yearAgo.revenue };
};

/**
 * Derived from callOf, so a field added to the facts or to the report reaches presentation and
 * exchanges without a second declaration.
 */
type Call = ReturnType<typeof callOf>;

const presentation = (draft: Draft, call: Call) => {
  const { name, chief, finance, relations, business, customers, costs, risk } = call;
  const { now, yearAgo, next, growth, outlook, sum, isGrowing } = call;
  // The order is fixed by the words: the operator hands over to investor relations, who hands over
  // to the chief, who hands over to finance, who calls for questions. Moving or dropping a speaker
  // breaks the sentence that introduces the next. In the chief's turn isGrowing is tested twice,
  // so that the opening verdict and the explanation after the revenue figure agree.
  return [
    turn(
      OPERATOR,
      `Good morning, and welcome to the ${name} earnings call for the ${now.ordinal} quarter of ${now.year}.`,
      'All lines are muted until the question period, and the call is being recorded.',
      `I now hand over to ${relations}, Head of Investor Relations.`,
    ),
    turn(
      relations,
      'Thank you, and good morning, everyone.',
      `With me are ${chief}, our Chief Executive Officer, and ${finance}, our Chief Financial Officer.`,
      `We published our results for the quarter ended ${date(now.end)} earlier this morning.`,
      'Some of what we say today concerns the future, and actual results may turn out differently.',
      `${firstName(chief)}, over to you.`,
    ),
    turn(
      chief,
      `Thank you, ${firstName(relations)}.`,
      isGrowing
        ? draft.pick(
            'This was a good quarter for us.',
            'We are pleased with the quarter.',
            'We made real progress this quarter.',
          )
        : draft.pick(
            'This was a demanding quarter.',
            'The quarter was harder than we would have liked.',
          ),
      `Revenue was ${now.sales}, ${growth} from a year ago.`,
      isGrowing
        ? `The largest contribution came from ${business}, where ${customers} ${draft.pick('kept coming back to us', 'responded well to what we offer')}.`
        : `${capital(customers)} took longer to make up their minds, also in ${business}.`,
      'We have three priorities for the coming quarters.',
      `The first is to ${draft.pick('extend our position', 'keep investing', 'win market share')} in ${business}.`,
      `The second is to keep ${costs} under control.`,
      `The third is to ${draft.pick('simplify the way we work', 'hire and keep the best people', 'shorten the time from an idea to the market')}.`,
      `I want to thank our ${figure(now.employees, 0)} employees for their work.`,
      `${firstName(finance)} will now take you through the numbers.`,
    ),
    turn(
      finance,
      `Thanks, ${firstName(chief)}.`,
      `Revenue of ${now.sales} compares with ${yearAgo.sales} in the same quarter last year.`,
      `Our gross margin was ${percent(now.grossMargin)}, against ${percent(yearAgo.grossMargin)}.`,
      `We recorded ${now.profit}.`,
      `Operations ${now.operatingCash < 0 ? 'used' : 'generated'} ${sum(now.operatingCash)} of cash, and capital spending was ${sum(now.capex)}.`,
      `We ended the quarter with ${sum(now.cash + now.shortInvestments)} in cash and short-term investments.`,
      `For the ${next.ordinal} quarter we expect revenue of ${outlook}.`,
      `That range allows for the risk of ${risk}.`,
      'Operator, we are ready for questions.',
    ),
  ];
};

/** Question, who answers, and the answer. */
const exchanges = (draft: Draft, call: Call): [string, string, string][] => {
  const { chief, finance, business, customers, costs, risk, currency } = call;
  const { now, yearAgo, outlook, sum, isGrowing } = call;
  // The phrases stand for a rise, a fall and no change. Each one ends so that "a year ago" can
  // follow it, as in "the margin was the same as a year ago".
  const margin = bySign(
    now.grossMargin - yearAgo.grossMargin,
    'a little higher than',
    'a little lower than',
    'the same as',
  );
  // All the answers are composed, although only some are asked, so each has to make sense without
  // the others and in any order. The officer is the name from the call, which transcript uses as
  // the speaker. A dividend of zero or none at all leads to "We did not pay a dividend", so no
  // zero amount is printed as a payment.
  return [
    [
      `What are you seeing from ${customers} so far this quarter? Has anything changed since the period ended?`,
      chief,
      `${isGrowing ? 'The picture is much the same as in the quarter we just reported.' : 'It has not got worse, but I would not call it a recovery yet.'} Interest is strongest in ${business}. We talk to ${customers} every day, and what we hear is in our outlook.`,
    ],
    [
      `Could you say more about the gross margin? How should we think about ${costs} from here?`,
      finance,
      `At ${percent(now.grossMargin)} the margin was ${margin} a year ago. ${capital(costs)} are the largest moving part. We offset what we can through pricing and efficiency. Some of that works with a delay. So I would not read too much into a single quarter. Over the year we expect the margin to stay near this level.`,
    ],
    [
      'How are you thinking about the use of cash, between investment and returns to shareholders?',
      finance,
      `The business comes first. After that, we spent ${sum(now.stockRepurchased)} on our own shares in the quarter. ${now.dividend ? `We also paid a dividend of ${money(now.dividend, currency)} a share.` : 'We did not pay a dividend.'} I do not expect that order to change.`,
    ],
    [
      `What would take you to the top or the bottom of your revenue range?`,
      finance,
      `The range is ${outlook}, and we plan for the middle of it. The top would need a stronger finish in ${business}. The bottom would mean ${risk}. The usual seasonal pattern is in those figures.`,
    ],
    [
      `Is competition in ${business} getting tougher? Are you having to give way on price?`,
      chief,
      `It has always been a competitive market. ${capital(customers)} compare offers carefully, as they should. We do not try to be the cheapest. ${draft.pick('We win when reliability matters.', 'We win on service, and we intend to keep it that way.')}`,
    ],
    [
      'Can you update us on your investment plans? Is this the level we should expect?',
      finance,
      `Capital spending was ${sum(now.capex)}, ${upFrom(now.capex, yearAgo.capex)} from a year ago. Most of it goes to ${business}. It moves around from quarter to quarter, but as a share of revenue this is about the right level.`,
    ],
    [
      'What is your appetite for acquisitions at the moment?',
      chief,
      'We look at many and buy few. We prefer small companies that bring us skills we do not have. Price matters, and we are happy to walk away. Our plan does not depend on a large deal.',
    ],
  ];
};

export const transcript: Writer = draft => {
  const call = callOf(draft);
  const { equity, company, day, seed } = draft;
  const all = exchanges(draft, call);
  // The starting place varies with the draft, so that calls do not all open with the same
  // question.
  const first = draft.count(0, all.length - 1);
  // Steps of two through the list, going round at its end, give four different questions. With
  // seven exchanges and a start at 5, the places are 5, 7, 9 and 11, which come to 5, 0, 2 and 4.
  // A list of six would bring the first question back as the fourth, so check the step whenever
  // exchanges are added or removed.
  const questions = Array.from({ length: QUESTIONS }, (_, place) => {
    const [question, officer, answer] = inTurn(all, first + 2 * place);
    // Neighbouring places take neighbouring brokers, so the four differ as long as the list holds
    // at least four. The analyst is then looked up by broker and industry, without the seed,
    // whereas a shareholder is derived from the seed and the place.
    const broker = inTurn(STEADY_BROKERS, seed + place);
    // Where no analyst follows a company, its shareholders ask.
    const [asker, origin] = analystsOf(company)
      ? [analystOf(broker, equity.industry.name), `with ${broker}`]
      : [personOf(seed, place), 'who is a shareholder'];
    // Each question makes three turns: the operator announces the asker, the asker greets and
    // asks, and the officer answers by first name. Place 0 is "first", 1 and 2 are "next", and 3
    // is "last". The greetings are as many as the questions and are also taken by seed plus place,
    // so none is heard twice in a call.
    return [
      turn(
        OPERATOR,
        `Our ${place ? (place < QUESTIONS - 1 ? 'next' : 'last') : 'first'} question comes from ${asker}, ${origin}.`,
      ),
      turn(
        asker,
        inTurn(
          ['Good morning.', 'Thanks for taking my question.', 'Hello, everyone.', 'Thank you.'],
          seed + place,
        ),
        question,
      ),
      turn(
        officer,
        draft.vary(
          `Thanks, ${firstName(asker)}.`,
          'Yes, happy to take that.',
          'That is a fair question.',
          'Of course.',
        ),
        answer,
      ),
    ];
  });
  // The text lies wholly in the turns, hence the empty paragraphs. The questions are an array of
  // three turns each and are flattened by one level to stand between the remarks and the farewell.
  return {
    title: `${equity.name}, ${call.now.label} Earnings Call, ${shortDate(day)}`,
    paragraphs: [],
    turns: [
      ...presentation(draft, call),
      ...questions.flat(),
      turn(
        call.chief,
        'Thank you all for your questions. We look forward to speaking with you again next quarter.',
      ),
      turn(OPERATOR, 'That concludes the call. You may now disconnect.'),
    ],
  };
};
