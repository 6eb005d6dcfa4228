import { equities } from '../market/instruments';
import { Kind, type Publication, type Writer } from './publication';
import { appointment, jointResearch, resultsDate } from './writers/releases';

/** The headlines of the releases that the demo account's notifications name, by id. */
export const demoHeadlines = ([first, second, third]: readonly { name: string }[]) => ({
  'press-release-1': `${second.name} announces the date of its quarterly results`,
  'press-release-2': `${first.name} and ${third.name} agree on a joint research programme`,
  'press-release-3': `${third.name} appoints a new chief financial officer`,
});

const headlines = demoHeadlines(equities);
const [first, second, third] = equities;

const release = (id: keyof typeof headlines, writer: Writer, ...instruments: typeof equities) => ({
  id,
  kind: Kind.pressRelease,
  instruments,
  topics: [],
  writer: (draft => ({ ...writer(draft), title: headlines[id] })) satisfies Writer,
});

/** They stand in no list and have no instant of their own: the account is as old as the service. */
export const demoReleases: readonly Omit<Publication, 'time'>[] = [
  release('press-release-1', resultsDate, second),
  release('press-release-2', jointResearch, first, third),
  release('press-release-3', appointment('Chief Financial Officer'), third),
];
