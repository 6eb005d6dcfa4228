import { join } from 'node:path';
import { createService } from './server';

const {
  PORT = '8080',
  SEED = '1',
  DEMO_EMAIL = 'demo@ulmara.example',
  DEMO_PASSWORD = 'demo1234',
  APP_VERSION = '1.0.0',
  DEV_SERVER,
  TEST_CONTROLS,
} = process.env;

/** The line that tells people how to get in; someone may have changed the password since. */
const describeDemoAccount = async (address: string) => {
  const logIn = await fetch(`${address}/authentication/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: DEMO_EMAIL, password: DEMO_PASSWORD }),
  });
  const password = logIn.ok ? `password ${DEMO_PASSWORD}` : 'its password has been changed';
  return `Demo account: ${DEMO_EMAIL}, ${password}`;
};

const start = async () => {
  const testControls = TEST_CONTROLS === '1';
  const app = createService({
    demo: { email: DEMO_EMAIL, password: DEMO_PASSWORD },
    seed: Number(SEED),
    allowedVersions: [APP_VERSION],
    file: join(__dirname, 'data', 'accounts.json'),
    pages: join(__dirname, '..', 'dist', 'web'),
    chartScript: join(__dirname, '..', 'dist', 'chart.js'),
    devServer: DEV_SERVER,
    testControls,
  });
  const bound = await app.listen({ host: '127.0.0.1', port: Number(PORT) });
  const address = bound.replace('127.0.0.1', 'localhost');
  console.log(`\nUlmara runs at ${address}`);
  console.log(`${await describeDemoAccount(bound)}\n`);
  // A test's list of requests begins empty.
  if (testControls) await fetch(`${bound}/test/reset`, { method: 'POST' });
  // To whoever started the service as a child process.
  process.send?.({ address });
};

start().catch(error => {
  console.error(
    error.code === 'EADDRINUSE' ? `Port ${PORT} is taken. Set another in PORT.` : error,
  );
  process.exit(1);
});
