import { DATE, NUMBER, TEXT } from './stories';

/* What the stories of the two security rows share. */

export interface SecurityRowArgs {
  ticker: string;
  name: string;
  value: number;
  dayChange: number;
  dayChangePrc: number;
  valuePPM: number;
  dayChangePPM: number;
  dayChangePrcPPM: number;
  datePPM: Date;
}

export const SECURITY_ROW_ARGS: SecurityRowArgs = {
  ticker: 'AAPL',
  name: 'Apple Inc.',
  value: 123.45,
  dayChange: -123.45,
  dayChangePrc: 5.2,
  valuePPM: 123.45,
  dayChangePPM: -123.45,
  dayChangePrcPPM: 5.2,
  datePPM: new Date(),
};

export const SECURITY_ROW_ARG_TYPES = {
  ticker: TEXT,
  name: TEXT,
  value: NUMBER,
  dayChange: NUMBER,
  dayChangePrc: NUMBER,
  valuePPM: NUMBER,
  dayChangePPM: NUMBER,
  dayChangePrcPPM: NUMBER,
  datePPM: DATE,
};

export const toRowProps = ({
  ticker,
  name,
  value,
  dayChange,
  dayChangePrc,
  ...args
}: SecurityRowArgs) => ({
  ticker,
  name,
  value,
  change: dayChange,
  changePrc: dayChangePrc,
  prePostMarketData: {
    value: args.valuePPM,
    dayChange: args.dayChangePPM,
    dayChangePrc: args.dayChangePrcPPM,
    date: args.datePPM,
  },
});
