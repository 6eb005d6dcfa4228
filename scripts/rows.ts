// Prints what the data engine makes of instruments and data keys, list by list, from the running
// local service.
import { inspect } from 'node:util';
import axios from 'axios';
import WebSocket from 'ws';
import type { UlmDataEntry, UlmDataRow } from '../src/data/engine/dataItems';
import { KeysApi } from '../src/data/engine/keysApi';
import { LiveULXDataService } from '../src/data/engine/LiveULXDataService';
import type { SocketConstructor } from '../src/data/engine/sockets';
import { UlmDataProvider } from '../src/data/engine/UlmDataProvider';
import { findUlmDataKeyResource } from '../src/data/records/findUlmDataKeyResource';
import { getUlmTableDataRecordPeriodOption } from '../src/data/records/getUlmTableDataRecordPeriodOption';
import { apiKeyResourcesMap } from '../src/data/registry/apiKeyResources';

const {
  PORT = '8080',
  DEMO_EMAIL = 'demo@ulmara.example',
  DEMO_PASSWORD = 'demo1234',
} = process.env;
const HOST = `127.0.0.1:${PORT}`;

// The engine logs the event of a lost socket; with the socket in it, that is a hundred lines.
inspect.defaultOptions.depth = 0;

const logIn = async () => {
  const { data } = await axios.post<{ jwt: string }>(`http://${HOST}/authentication/login`, {
    email: DEMO_EMAIL,
    password: DEMO_PASSWORD,
  });
  return data.jwt;
};

/**
 * Nine significant digits hide rounding noise: 0.1 + 0.2 is written as 0.3. Dates are handled
 * before other objects, and an array is reduced to its length, so 250 points become [250].
 */
const write = (value: unknown): string => {
  if (value instanceof Date) return value.toISOString();
  if (typeof value === 'number') return String(Number(value.toPrecision(9)));
  if (Array.isArray(value)) return `[${value.length}]`;
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
};

/** The value of an entry, or all its fields where it has no single one. */
const writeEntry = (entry: UlmDataEntry) => {
  // Undefined and null mean different things here: the first is a value that has not arrived, the
  // second one that is known to be absent.
  if (entry === undefined) return '(not loaded)';
  if (entry === null) return '-';
  if (entry.value !== undefined) return write(entry.value);
  return Object.entries(entry)
    .filter(([field, value]) => field !== 'type' && value !== undefined)
    .map(([field, value]) => `${field} ${write(value)}`)
    .join(', ');
};

/**
 * Runs for every list the provider emits, so the same rows are printed again as their values
 * change. A key that a row does not have at all is left out, while one that is present but
 * undefined appears as not loaded.
 */
const printList = (rows: readonly UlmDataRow[], keys: readonly string[]) => {
  console.log(`\n${new Date().toLocaleTimeString('en-GB')}`);
  for (const row of rows) {
    const cells = keys.filter(key => key in row).map(key => `${key}: ${writeEntry(row[key])}`);
    console.log([row.id, ...cells].join('   '));
  }
};

/**
 * Takes errors from the login as well as from the subscription. A refused connection gets a hint
 * on how to start the service; otherwise the HTTP status, if there is one, precedes the message.
 */
const fail = (error: { code?: string; message?: string; response?: { status: number } }) => {
  const reason =
    error.code === 'ECONNREFUSED'
      ? `No service answers at ${HOST}. Start it with "npm start".`
      : [error.response?.status, error.message || error].filter(Boolean).join(' ');
  console.error(reason);
  process.exit(1);
};

/**
 * Both lists are separated by commas and required; without them the process ends with code 2,
 * against 1 for a failure. The currency stays undefined when it is not given.
 */
const main = async ([ULXs, keys, currency]: string[]) => {
  if (!ULXs || !keys) {
    console.error('Usage: npm run rows -- <ULX,...> <key,...> [currency]');
    process.exit(2);
  }
  const client = axios.create({
    baseURL: `http://${HOST}/api/v3/data`,
    headers: { Authorization: `Bearer ${await logIn()}` },
  });
  const provider = new UlmDataProvider({
    keysApi: new KeysApi(client),
    liveULXDataService: new LiveULXDataService(
      `ws://${HOST}`,
      undefined,
      WebSocket as unknown as SocketConstructor,
    ),
    // Imported only when the provider calls for it, so the formula module is not loaded at the
    // start.
    loadMathFormula: async () => (await import('../src/data/engine/mathFormula')).mathFormula,
    findResource: apiKeyResourcesMap.get,
    findValueFormat: key => getUlmTableDataRecordPeriodOption(key)?.periodOptions[0].valueFormat,
  });
  // The same keys choose the resources to load and the cells to print, in the order in which they
  // were typed.
  const asked = keys.split(',');
  provider
    .loadStaticULXsData({
      ULXs: ULXs.split(','),
      resources: asked.map(key => findUlmDataKeyResource(key)),
      currency,
    })
    .subscribe({ next: rows => printList(rows, asked), error: fail });
};

main(process.argv.slice(2)).catch(fail);
