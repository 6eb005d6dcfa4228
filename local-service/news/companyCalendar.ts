import { dayOf, partsOf } from '../market/calendar';
import type { Companies } from '../market/companies';
import { equities, type Equity } from '../market/instruments';
import { hasNews, isListedOn } from './subjects';

export interface CompanyEvent {
  readonly type: 'results' | 'dividend';
  readonly equity: Equity;
  readonly quarter: number;
}

/** Who reports or declares a dividend on which day. */
export class CompanyCalendar {
  private readonly years = new Map<number, Map<number, CompanyEvent[]>>();

  constructor(private readonly companies: Companies) {}

  eventsOn(day: number): readonly CompanyEvent[] {
    const { year } = partsOf(day);
    let days = this.years.get(year);
    if (!days) this.years.set(year, (days = this.layOut(year)));
    return days.get(day) ?? [];
  }

  private layOut(year: number) {
    const days = new Map<number, CompanyEvent[]>();
    const [first, last] = [dayOf(year, 1, 1), dayOf(year, 12, 31)];
    for (const equity of equities.filter(hasNews)) {
      const company = this.companies.of(equity);
      const add = (type: CompanyEvent['type'], quarter: number, day: number) => {
        if (day < first || day > last || !isListedOn(day)(equity)) return;
        if (!days.has(day)) days.set(day, []);
        days.get(day)?.push({ type, equity, quarter });
      };
      // The quarters on both sides of the year reach into it.
      for (let quarter = 4 * year - 1; quarter <= 4 * year + 4; quarter += 1) {
        add('results', quarter, company.reportDayOf(quarter));
        if (company.dividends) {
          add('dividend', quarter, company.dividends.daysOf(quarter).announced);
        }
      }
    }
    return days;
  }
}
