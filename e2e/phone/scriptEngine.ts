import { types } from 'node:util';
import { createContext, runInContext, Script } from 'node:vm';
import { shiftDate } from '../harness';

/** Tells of something that must not happen on a phone. */
export type Report = (problem: string) => void;

/** What Node.js has and the phones' script engine lacks, parts before wholes. */
const MISSING = [
  ...['drop', 'every', 'filter', 'find', 'flatMap', 'forEach', 'map', 'reduce', 'some', 'take'].map(
    name => `Iterator.prototype.${name}`,
  ),
  'Iterator.prototype.toArray',
  'Iterator',
  'Array.fromAsync',
  'Array.prototype.toSorted',
  'Map.groupBy',
  'Object.groupBy',
  'Promise.try',
  'Promise.withResolvers',
  ...[
    'difference',
    'intersection',
    'isDisjointFrom',
    'isSubsetOf',
    'isSupersetOf',
    'symmetricDifference',
    'union',
  ].map(name => `Set.prototype.${name}`),
  'String.prototype.isWellFormed',
  'String.prototype.toWellFormed',
  ...['DateTimeFormat', 'NumberFormat'].flatMap(name =>
    ['formatRange', 'formatRangeToParts'].map(member => `Intl.${name}.prototype.${member}`),
  ),
  'Intl.NumberFormat.prototype.formatToParts',
  ...[
    'DisplayNames',
    'DurationFormat',
    'ListFormat',
    'Locale',
    'PluralRules',
    'RelativeTimeFormat',
    'Segmenter',
    'supportedValuesOf',
  ].map(name => `Intl.${name}`),
  'Atomics',
  'FinalizationRegistry',
  'SharedArrayBuffer',
  'WebAssembly',
];

const REMOVE = `path => {
  const names = path.split('.');
  const last = names.pop();
  const owner = names.reduce((object, name) => object?.[name], globalThis);
  if (owner) delete owner[last];
}`;

/** How a date begins that the phones' engine reads: 2024-03, Fri, 15 Mar, Fri Mar 15, 15 Mar. */
const READABLE_DATE =
  /^\s*([+-]?\d{4,6}(-|T|$)|[A-Z][a-z]{2}, \d|[A-Z][a-z]{2} [A-Z][a-z]{2} \d|\d+ )/;

/** Node.js reads far more, such as "03/15/2024". */
const READ_FEWER_DATES = `(isReadable, report) => {
  const { parse } = Date;
  const check = text => {
    if (typeof text !== 'string' || isReadable(text) || isNaN(parse(text))) return text;
    report(new Error('Phones cannot read the date "' + text + '".').stack);
    return NaN;
  };
  Date.parse = text => parse(check(text));
  Date = new Proxy(Date, {
    construct: (real, values, made) =>
      Reflect.construct(real, values.length === 1 ? [check(values[0])] : values, made),
  });
  Date.prototype.constructor = Date;
}`;

const TEXT_ENCODER = `getBytes => class TextEncoder {
  get encoding() { return 'utf-8'; }
  encode(text = '') { return new Uint8Array(getBytes(String(text))); }
}`;

/** What any library may ask of any object. */
const ASKED_OF_ALL = ['then', 'toJSON', '$$typeof', '__esModule', 'prototype', 'default'];

/** Reports whoever asks for a member that the phone does not have. */
export const guardMembers = <Target extends object>(
  name: string,
  members: Target,
  report: Report,
) =>
  new Proxy(members, {
    get: (target, key) => {
      if (typeof key === 'string' && !(key in target) && !ASKED_OF_ALL.includes(key))
        report(`On a phone ${name} has no member "${key}"`);
      return Reflect.get(target, key);
    },
  });

const describe = (error: any) => String(error?.stack ?? error);

/**
 * A script context of its own with what the phones' engine has. Whatever goes into it must be made
 * of its own objects: the app's libraries ask whether a value is an instance of `Object` or `Array`.
 */
export const createScriptEngine = (now: number, report: Report) => {
  const context = createContext({});
  const evaluate = (code: string) => runInContext(`(${code})`, context);
  const timers = new Map<number, NodeJS.Timeout>();
  let lastTimer = 0;
  let isRunning = true;

  /** Runs a part of the app. Nothing that it throws gets out, as on a phone. */
  const attempt = <Result>(run: () => Result): Result | undefined => {
    if (!isRunning) return undefined;
    try {
      return run();
    } catch (error) {
      report(`Thrown: ${describe(error)}`);
      return undefined;
    }
  };

  const parse: (json: string) => unknown = evaluate('JSON.parse');
  const isOwn: (value: object) => boolean = evaluate('value => value instanceof Object');
  const createError = evaluate(
    '(message, code) => Object.assign(new Error(message), code && { code })',
  );
  const createPromise = evaluate('run => new Promise(run)');

  /** A value as the app gets it from the phone. Functions are called as they are. */
  const give = (value: any): any => {
    if (typeof value !== 'object' || value === null || isOwn(value)) return value;
    if (types.isNativeError(value)) return createError(value.message, (value as any).code);
    if (typeof value.then !== 'function') return parse(JSON.stringify(value));
    return createPromise((resolve: (value: unknown) => void, reject: (error: unknown) => void) =>
      value.then(
        (result: unknown) => resolve(give(result)),
        (error: unknown) => reject(give(error)),
      ),
    );
  };

  const stopTimer = (id: number) => {
    clearTimeout(timers.get(id));
    timers.delete(id);
  };
  const startTimer = (start: typeof setTimeout | typeof setInterval, isRepeated: boolean) =>
    function (callback: (...values: unknown[]) => void, delay = 0, ...values: unknown[]) {
      const id = ++lastTimer;
      const run = () => {
        if (!isRepeated) timers.delete(id);
        attempt(() => callback(...values));
      };
      timers.set(id, start(run, delay) as NodeJS.Timeout);
      return id;
    };
  const setAppTimeout = startTimer(setTimeout, false);

  const remove = evaluate(REMOVE);
  MISSING.forEach(path => remove(path));
  runInContext(shiftDate(now - Date.now()), context);
  evaluate(READ_FEWER_DATES)((text: string) => READABLE_DATE.test(text), report);

  const global = evaluate('globalThis');
  Object.assign(global, {
    global,
    HermesInternal: parse('{}'),
    TextEncoder: evaluate(TEXT_ENCODER)((text: string) => Buffer.from(text)),
    atob,
    btoa,
    nativePerformanceNow: () => performance.now(),
    setTimeout: setAppTimeout,
    setInterval: startTimer(setInterval, true),
    clearTimeout: stopTimer,
    clearInterval: stopTimer,
    requestAnimationFrame: (callback: (time: number) => void) =>
      setAppTimeout(() => callback(performance.now()), 16),
    cancelAnimationFrame: stopTimer,
  });
  Object.assign(global.HermesInternal, {
    hasPromise: () => true,
    // Node.js tells of them by itself, and the test fails.
    enablePromiseRejectionTracker: () => {},
    getRuntimeProperties: () => give({}),
  });

  return {
    global,
    attempt,
    evaluate,
    give,
    run: (code: string, filename: string) =>
      attempt(() => new Script(code, { filename }).runInContext(context)),
    stop: () => {
      isRunning = false;
      timers.forEach(timer => clearTimeout(timer));
    },
  };
};

export type ScriptEngine = ReturnType<typeof createScriptEngine>;
