import { buildSync } from 'esbuild';

/** A script with all that it imports, as Node.js takes it on its input. */
export const bundle = (script: string) =>
  buildSync({ entryPoints: [script], bundle: true, platform: 'node', write: false }).outputFiles[0]
    .contents;
