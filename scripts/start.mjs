import { createServer } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { readSettings } from '../settings.js';
import { build, buildChartPage } from './build.mjs';
import { endWith, failure, launch } from './processes.mjs';

const openBrowser = address => {
  if (process.env.CI || process.env.NO_OPEN) return;
  const [program, ...args] = {
    darwin: ['open'],
    win32: ['cmd', '/c', 'start', ''],
  }[process.platform] ?? ['xdg-open'];
  // Where there is no browser the printed address has to do.
  launch(program, [...args, address], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
};

/** Starts the service and ends with it. It tells its address as soon as it answers. */
const serve = async (env = {}) => {
  const child = launch(process.execPath, ['--import', 'tsx', 'local-service/index.ts'], {
    stdio: ['inherit', 'inherit', 'inherit', 'ipc'],
    env: { APP_VERSION: readSettings().APP_VERSION, ...env },
  });
  child.on('message', ({ address }) => openBrowser(address));
  await endWith(child);
};

export const start = async () => {
  await build();
  await serve();
};

const isFree = port =>
  new Promise(resolve => {
    const server = createServer()
      .once('error', () => resolve(false))
      .listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

/** The bundler serves the app with live reload; the service stands before it on the same origin. */
export const startDevelopment = async () => {
  await buildChartPage();
  let port = 8081;
  while (!(await isFree(port))) port += 1;
  // "--localhost": nobody else on the network may read the source.
  const bundler = launch('expo', ['start', '--localhost', '--port', String(port)], {
    stdio: ['ignore', 'inherit', 'inherit'],
    // With CI set the bundler does not watch the files.
    env: { ...readSettings(), CI: '' },
  });
  const address = `http://localhost:${port}`;
  const answers = () =>
    fetch(`${address}/status`).then(
      ({ ok }) => ok,
      () => false,
    );
  while (!(await answers())) {
    if (bundler.exitCode !== null) throw failure('The bundler has ended.');
    await setTimeout(200);
  }
  try {
    await serve({ DEV_SERVER: address });
  } finally {
    bundler.kill();
  }
};
