import type { FastifyRequest } from 'fastify';
import type { Account } from './accounts/types';

declare module 'fastify' {
  interface FastifyRequest {
    /** Who asks. Set for routes that require a user. */
    account: Account;
  }
}

/** A refusal: thrown in a handler, it becomes the answer {`statusCode`, `message`}. */
export const refusal = (statusCode: number, message: string) =>
  Object.assign(new Error(message), { statusCode });

export const notFound = () => refusal(404, 'Not found.');

/** The entry with this id; 404 when the user has none such. */
export const findById = <T extends { id: string }>(list: T[], id: string): T => {
  const found = list.find(entry => entry.id === id);
  if (!found) throw notFound();
  return found;
};

/** The schema of a body that must hold these texts. */
export const textFields = (...names: string[]) => ({
  type: 'object',
  required: names,
  properties: Object.fromEntries(names.map(name => [name, { type: 'string' }])),
});

export const textList = { type: 'array', items: { type: 'string' } };

/** A route's `:id`. */
export interface ById {
  Params: { id: string };
}

/** The path that was asked for, without its query: queries may hold tokens. */
export const pathOf = (request: FastifyRequest) => request.url.split('?', 1)[0];
