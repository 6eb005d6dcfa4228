import { spawn } from 'node:child_process';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** Type checker and bundler need more than Node.js gives them by itself. */
const NODE_OPTIONS = `${process.env.NODE_OPTIONS ?? ''} --max-old-space-size=6144`.trim();

/** Neither Expo nor its bundler may wait for a network that is not there. */
const environment = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', NODE_OPTIONS };

/** A failure that its message explains to the user: no stack trace. */
export const failure = message => Object.assign(new Error(message), { isExpected: true });

const children = new Set();
process.on('exit', () => children.forEach(child => child.kill()));

/** Starts a program of an installed package, or any other. It never outlives this process. */
export const launch = (program, args, { env, ...options } = {}) => {
  const child = spawn(program, args, {
    cwd: root,
    env: {
      ...process.env,
      ...environment,
      PATH: join(root, 'node_modules', '.bin') + delimiter + process.env.PATH,
      ...env,
    },
    ...options,
  });
  children.add(child);
  child.on('close', () => children.delete(child));
  return child;
};

export const exitOf = child =>
  new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', code => resolve(code ?? 1));
  });

/** Leaves the rest to a program: this process ends when it does, and as it does. */
export const endWith = async child => {
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  process.exitCode = await exitOf(child);
};

/** Runs a program to its end. Its output is shown only when it fails, or when `stdio` says so. */
export const run = async (program, args, options = {}) => {
  const child = launch(program, args, { stdio: ['ignore', 'pipe', 'pipe'], ...options });
  const output = [];
  child.stdout?.on('data', data => output.push(data));
  child.stderr?.on('data', data => output.push(data));
  const code = await exitOf(child);
  if (code !== 0) {
    throw failure(`${Buffer.concat(output)}\n${program} ${args.join(' ')} failed.`);
  }
};
