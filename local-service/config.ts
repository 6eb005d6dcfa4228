import type { FastifyInstance } from 'fastify';

/** The versions of the app that may run. Asked for without a token, also by signed-in users. */
export const registerConfig = (app: FastifyInstance, allowedVersions: string[]) => {
  app.post('/api/v3/data/config/app-version-allowlist', async () => allowedVersions);
};
