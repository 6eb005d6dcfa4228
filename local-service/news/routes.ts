/*
 * Answers the app's requests for news and serves the pages to which its links lead. List routes
 * turn the query and body into a filter for the hub, cut out one page and have texts written for
 * that page alone; article routes go through `read`, which also checks the kind. Lists are paged
 * in two ways: by a cursor, which stays in place while new items arrive, or by skip and limit.
 * Lists and articles need a user, while the raw release and the outlet pages are open.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { PublicationType } from '../../src/core/model/appTypes';
import { MtnTopicLabel } from '../../src/core/model/news/codes';
import type { ServiceContext } from '../context';
import { type ById, notFound, refusal, textList } from '../http';
import { HOUR } from '../market/calendar';
import { findInstrument, isEquity } from '../market/instruments';
import { HTML } from '../pages/html';
import type { Filter, Position } from './hub';
import { createInvestorsPage, createOutletPage, createReleasePage, INVESTORS } from './pages';
import { Kind, type Publication } from './publication';

const BASE = '/api/v1/pubhub';
const USUAL_LIMIT = 40;
/** Texts are written for each answer, and nothing else is answered meanwhile. */
const HIGHEST_LIMIT = 500;

interface ListRequest {
  Querystring: Partial<
    Record<'limit' | 'skip' | 'next' | 'hoursRange' | 'publicationTypes', string>
  >;
  Body: { ULXs?: string[]; mtnTopics?: { included?: string[] } } | undefined;
}

/**
 * One to nine digits, so a sign or a fraction is refused before a handler runs and Number gives an
 * exact integer. "-1" is answered with 400.
 */
const count = { type: 'string', pattern: '^\\d{1,9}$' };
const querystring = {
  type: 'object',
  properties: {
    limit: count,
    skip: count,
    hoursRange: count,
    next: { type: 'string' },
    publicationTypes: { type: 'string' },
  },
};
const body = {
  type: ['object', 'null'],
  properties: { ULXs: textList, mtnTopics: { type: 'object', properties: { included: textList } } },
};

/**
 * A missing limit gives NaN and "0" gives 0, and both fall back to 40; "900" is cut to 500. The
 * result is therefore at least 1, on which `cursorPage` relies.
 */
const limitOf = ({ limit }: ListRequest['Querystring']) =>
  Math.min(HIGHEST_LIMIT, Number(limit) || USUAL_LIMIT);

/**
 * The time alone would not tell apart publications of one instant, so the id goes with it.
 * Base64url needs no escaping in a query.
 */
const toCursor = ({ time, id }: Position) => Buffer.from(`${time} ${id}`).toString('base64url');

/**
 * Decoding does not throw on odd characters, so the pattern is what refuses a bad cursor. An id
 * with characters beyond small letters, digits and hyphens would make cursors that this cannot
 * read back.
 */
const fromCursor = (cursor: string): Position => {
  const parts = /^(\d{1,13}) ([a-z\d-]+)$/.exec(Buffer.from(cursor, 'base64url').toString());
  if (!parts) throw refusal(400, 'The cursor cannot be read.');
  return { time: Number(parts[1]), id: parts[2] };
};

/**
 * Without types the split yields one empty name, which is refused, so a caller has to name at
 * least one.
 */
const kindsOf = (types = '') =>
  types.split(',').map(type => {
    // A plain look-up would also accept inherited names such as "constructor". The cast takes the
    // key for the value, so the two must be spelled alike in PublicationType.
    if (!Object.hasOwn(PublicationType, type)) throw refusal(400, 'Unknown publication type.');
    return type as PublicationType;
  });

const dateOf = ({ time }: Publication) => new Date(time).toISOString();

export const registerHub = (app: FastifyInstance, context: ServiceContext) => {
  // This hook runs before Fastify validates the schema, so the user check comes ahead of any
  // complaint about the query or body.
  const forUser = { preValidation: context.requireUser };
  const listing = { ...forUser, schema: { querystring } };
  const filtering = { ...forUser, schema: { querystring, body } };

  // Built from the host that the request named, so the link leads back to the address by which the
  // client reached the service.
  const linkTo = ({ protocol, host }: FastifyRequest, id: string) =>
    `${protocol}://${host}${context.prefix}/outlets/${id}`;

  const titleOf = (publication: Publication) => context.hub.write(publication).title;

  // A publication of another kind is answered like a missing one, so the open pages cannot be used
  // to read an mtn story or a transcript.
  const read = (id: string, ...kinds: Kind[]) => {
    const publication = context.hub.find(id);
    if (!publication || !kinds.includes(publication.kind)) throw notFound();
    return { publication, text: context.hub.write(publication) };
  };

  const cursorPage = <Result>(
    filter: Filter,
    query: ListRequest['Querystring'],
    toResult: (publication: Publication) => Result,
  ) => {
    const limit = limitOf(query);
    const after = query.next ? fromCursor(query.next) : undefined;
    // One more tells whether a page follows.
    const found = context.hub.list(filter, { limit: limit + 1, after });
    // With a limit of 40 and 41 found, 40 are shown and the cursor names the fortieth, the last
    // one shown; the next page starts after it.
    return {
      results: found.slice(0, limit).map(toResult),
      pagination: found.length > limit ? { next: toCursor(found[limit - 1]) } : {},
    };
  };

  const toRecord = (publication: Publication) => ({
    publicationId: publication.id,
    title: titleOf(publication),
    publicationDate: dateOf(publication),
    companies: publication.instruments.map(({ ticker }) => ({ ticker })),
  });

  const skipPage = (publications: Publication[], query: ListRequest['Querystring']) =>
    publications.slice(Number(query.skip ?? 0)).slice(0, limitOf(query));

  const outsideItems = (request: FastifyRequest<ListRequest>, publications: Publication[]) =>
    skipPage(publications, request.query).map(publication => ({
      id: `feed/${publication.id}`,
      title: titleOf(publication),
      sourceName: publication.source,
      link: linkTo(request, publication.id),
      pubDate: dateOf(publication),
    }));

  app.post<ListRequest>(`${BASE}/v2/recent`, filtering, async ({ query, body: filter }) => {
    const kinds = kindsOf(query.publicationTypes);
    const topics = filter?.mtnTopics?.included;
    return cursorPage({ kinds, ULXs: filter?.ULXs, topics }, query, publication => ({
      ...toRecord(publication),
      publicationType: publication.kind,
      meta: { source: publication.source },
    }));
  });

  app.post<ListRequest>(`${BASE}/press-releases`, filtering, async ({ query, body: filter }) =>
    cursorPage({ kinds: [Kind.pressRelease], ULXs: filter?.ULXs }, query, toRecord),
  );

  app.get<ListRequest>(`${BASE}/trending`, listing, async request => {
    const now = context.clock.now();
    // A missing range means 24 hours, while "0" stays 0 because ?? replaces only a missing value.
    const from = now - Number(request.query.hoursRange ?? 24) * HOUR;
    return outsideItems(request, context.hub.between(from, now, { kinds: [Kind.rss] }));
  });

  app.get<ListRequest>(`${BASE}/feedly/newsletters`, listing, async request =>
    outsideItems(request, context.hub.list({ kinds: [Kind.newsletter] })),
  );

  app.get<ListRequest & ById>(`${BASE}/transcript/list/:id`, listing, async ({ params, query }) => {
    const calls = context.hub.list({ kinds: [Kind.transcripts], ULXs: [params.id] });
    // The newest stands twice on purpose: the online service repeats entries, and the app must cope.
    return skipPage([...calls.slice(0, 1), ...calls], query).map(call => ({
      transcriptKeyDevId: Number(call.id),
      formattedTitle: titleOf(call),
      createdAt: dateOf(call),
    }));
  });

  app.get<ById>(`${BASE}/news/:id`, forUser, async ({ params }) => {
    const { publication, text } = read(params.id, Kind.mtn);
    return {
      title: text.title,
      createdAt: dateOf(publication),
      source: publication.source,
      paragraphs: text.paragraphs,
      companies: publication.instruments.map(({ ULX, ticker }) => ({ ULX, ticker })),
      topics: publication.topics.map(id => ({ id, name: MtnTopicLabel[id] })),
    };
  });

  app.get<ById>(`${BASE}/rss/:id`, forUser, async request => {
    const { publication, text } = read(request.params.id, Kind.rss);
    // In small letters the app would make it "https://", which this service does not speak.
    const link = linkTo(request, publication.id).replace(/^http:/, 'HTTP:');
    return { title: text.title, pubDate: dateOf(publication), link };
  });

  app.get<ById>(`${BASE}/v2/transcript/:id`, forUser, async ({ params }) => {
    const { publication, text } = read(params.id, Kind.transcripts);
    return {
      header: { formattedTitle: text.title, eventDateTime: dateOf(publication) },
      components: text.turns,
    };
  });

  app.get<ById>(`${BASE}/press-releases/:id/raw`, async (request, reply) => {
    const { publication, text } = read(request.params.id, Kind.pressRelease);
    return reply.type(HTML).send(createReleasePage(publication, text, id => linkTo(request, id)));
  });

  app.get<ById>('/outlets/:id', async ({ params: { id } }, reply) => {
    // An id with the investors' prefix is tried as a company first. If the rest names no equity,
    // it falls through to `read`, which answers 404 unless a publication has that id.
    const company = id.startsWith(INVESTORS) && findInstrument(id.slice(INVESTORS.length));
    if (company && isEquity(company)) return reply.type(HTML).send(createInvestorsPage(company));
    const { publication, text } = read(id, Kind.rss, Kind.newsletter, Kind.pressRelease);
    return reply.type(HTML).send(createOutletPage(publication, text));
  });
};
