import { findInstrument, type Market } from '../market';
import { type Command, thin } from './commands';
import { dailyCommands } from './dailyCommands';
import { periodCommands } from './periodCommands';
import { priceCommands } from './priceCommands';

export interface ChartSeries extends Omit<Command, 'load'> {
  command: string;
  ULX: string;
  ticker: string;
  name: string;
  points: [time: number, value: number][];
}

const commands = new Map(Object.entries({ ...priceCommands, ...dailyCommands, ...periodCommands }));

const unknown = (command: string): Command => ({ label: command, unit: 'price', load: () => [] });

/** The series of one item, "command;ULX;view index;style"; nothing for a malformed one. */
export const createSeries = (
  market: Market,
  item: string,
  frame: string,
  now: number,
  period?: string,
): ChartSeries | undefined => {
  const [command, ULX, viewIndex, style, ...rest] = item.split(';');
  if (!command || !ULX || !/^\d+$/.test(viewIndex) || style === undefined || rest.length > 0) {
    return undefined;
  }
  const instrument = findInstrument(ULX);
  const { load, ...description } = commands.get(command) ?? unknown(command);
  const points = instrument ? load(market, market.viewOf(instrument, now), frame, period) : [];
  return {
    ...description,
    command,
    ULX,
    ticker: instrument?.ticker ?? ULX,
    name: instrument?.name ?? ULX,
    points: thin(points).map(({ time, value }) => [time, value]),
  };
};
