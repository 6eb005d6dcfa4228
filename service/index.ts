/*
 * Starts the service from environment variables, signs in to it over HTTP with the demo account to
 * learn whether the configured password still works, and prints the address and the outcome. An
 * error on the way ends the process with code 1.
 */
import { join } from 'node:path';
import { createService } from './server';

/**
 * The defaults stand in only for variables that are not set. An empty one is kept, so an empty
 * PORT becomes Number('') = 0, which asks the system for a free port.
 */
const {
  PORT = '8080',
  SEED = '1',
  DEMO_EMAIL = 'demo@ulmara.example',
  DEMO_PASSWORD = 'demo1234',
  APP_VERSION = '1.0.0',
  DEV_SERVER,
  TEST_CONTROLS,
} = process.env;

const start = async () => {
  const app = createService({
    demo: { email: DEMO_EMAIL, password: DEMO_PASSWORD },
    seed: Number(SEED),
    allowedVersions: [APP_VERSION],
    file: join(__dirname, 'data', 'accounts.json'),
    pages: join(__dirname, '..', 'dist', 'web'),
    devServer: DEV_SERVER,
    testControls: TEST_CONTROLS === '1',
  });
  const address = await app.listen({ host: '127.0.0.1', port: Number(PORT) });
  console.log(`\nUlmara runs at ${address.replace('127.0.0.1', 'localhost')}`);
  const logIn = await fetch(`${address}/authentication/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: DEMO_EMAIL, password: DEMO_PASSWORD }),
  });
  const password = logIn.ok ? `password ${DEMO_PASSWORD}` : 'its password has been changed';
  console.log(`Demo account: ${DEMO_EMAIL}, ${password}\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => process.exit());
};

start().catch(error => {
  console.error(
    error.code === 'EADDRINUSE' ? `Port ${PORT} is taken. Set another in PORT.` : error,
  );
  process.exit(1);
});
