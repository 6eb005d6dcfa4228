import axios, { AxiosError, type AxiosResponse } from 'axios';

export interface SentRequest {
  method: string;
  /** Base address and path. */
  url: string;
  params?: Record<string, unknown>;
  body?: unknown;
  headers: Record<string, unknown>;
  at: number;
}

export interface Answer {
  status?: number;
  data?: unknown;
  /** Fails without an answer, with this message. */
  failure?: string;
}

const parse = (body: unknown): unknown => (typeof body === 'string' ? JSON.parse(body) : body);

/**
 * For tests: takes the place of the network for every client made afterwards, and gives the list
 * of requests, which grows as they are sent.
 */
export const replaceNetwork = (
  answer: (request: SentRequest) => Answer | Promise<Answer> = () => ({}),
) => {
  const requests: SentRequest[] = [];
  axios.defaults.adapter = async config => {
    const request: SentRequest = {
      method: (config.method ?? 'get').toUpperCase(),
      url: `${config.baseURL}${config.url}`,
      ...(config.params && { params: config.params }),
      ...(config.data !== undefined && { body: parse(config.data) }),
      headers: config.headers.toJSON(),
      at: Date.now(),
    };
    requests.push(request);
    const { status = 200, data, failure } = await answer(request);
    if (failure !== undefined) throw new AxiosError(failure, 'ERR_NETWORK', config);
    const response: AxiosResponse = { status, data, statusText: '', headers: {}, config };
    if (status >= 200 && status < 300) return response;
    const message = `Request failed with status code ${status}`;
    throw new AxiosError(message, undefined, config, undefined, response);
  };
  return requests;
};

/** A token as the auth service makes it, with a signature that nobody checks here. */
export const makeToken = (claims: Record<string, unknown>) =>
  ['header', Buffer.from(JSON.stringify(claims)).toString('base64url'), 'signature'].join('.');
