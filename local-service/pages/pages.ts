import { createReadStream, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { notFound, pathOf } from '../http';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

/** Paths that belong to the service: an unknown one among them is an error, never the app's page. */
export const API_PATH =
  /^(\/prod)?\/(api|authentication|users|test|v2|embedded-chart|outlets)(\/|$)/;
/** Files of the build. Their names change with their content. */
const BUILD_FILES = /^\/(_expo|assets)\//;

const sizeOf = (file: string) => {
  try {
    const stats = statSync(file);
    return stats.isFile() ? stats.size : undefined;
  } catch {
    // Not only a missing file: a name may be too long for one, or lead through one.
    return undefined;
  }
};

const sendFile = (reply: FastifyReply, file: string, size: number, caching: string) =>
  reply
    .type(TYPES[extname(file)] ?? 'application/octet-stream')
    .headers({ 'content-length': size, 'cache-control': caching })
    .send(createReadStream(file));

/** The browser app: the files of its build, and its page for every other address. */
export const registerPages = (app: FastifyInstance, folder: string) => {
  app.get('/*', async (request, reply) => {
    const path = pathOf(request);
    if (API_PATH.test(path)) throw notFound();
    let name = '';
    try {
      name = normalize(decodeURIComponent(path));
    } catch {
      // Not a file's name; the app's page answers.
    }
    // `normalize` has resolved every "..", so nothing outside the folder can be reached.
    const file = join(folder, name);
    const size = name.startsWith('/') ? sizeOf(file) : undefined;
    if (size !== undefined) {
      const isFixed = BUILD_FILES.test(name);
      return sendFile(reply, file, size, isFixed ? 'max-age=31536000, immutable' : 'no-cache');
    }
    const page = join(folder, 'index.html');
    const pageSize = sizeOf(page);
    if (BUILD_FILES.test(path) || pageSize === undefined) throw notFound();
    return sendFile(reply, page, pageSize, 'no-cache');
  });
};
