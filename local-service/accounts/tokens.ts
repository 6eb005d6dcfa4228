import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';
import type { Account } from './types';

export interface TokenPair {
  jwt: string;
  refreshToken: string;
}

/** "web": the session of a page that the app has opened. */
type TokenUse = 'access' | 'refresh' | 'web';

interface TokenClaims {
  _id: string;
  email?: string;
  /** Epoch seconds. */
  exp: number;
}

const DEFAULT_LIFETIMES = { access: 15 * 60, refresh: 30 * 24 * 60 * 60, web: 15 * 60 };

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

/**
 * Makes and checks the JSON web tokens of one environment. Use, environment and generation are part
 * of the key: a refresh token is no access token, and a new generation ends all sessions.
 *
 * Expiry follows the machine's time, not the service's clock: phones and browsers compare it with
 * their own.
 */
export class Tokens {
  private generation = 0;
  private lifetimes = { ...DEFAULT_LIFETIMES };

  constructor(private readonly key: string) {}

  issue(account: Pick<Account, 'id' | 'email'>): TokenPair {
    return { jwt: this.sign('access', account), refreshToken: this.sign('refresh', account) };
  }

  /** Stays in the browser after a log-out, so it is short-lived and holds no address. */
  issueWeb({ id }: Pick<Account, 'id'>) {
    return this.sign('web', { id });
  }

  /** The user's id, or nothing for a token that is expired, forged, revoked or none at all. */
  read(use: TokenUse, token: unknown): string | undefined {
    const claims = typeof token === 'string' ? this.verify(use, token) : undefined;
    return claims && claims.exp * 1000 > Date.now() ? claims._id : undefined;
  }

  /** Seconds that the tokens issued from now on last; without arguments the usual ones. */
  setLifetimes(lifetimes: Partial<Record<TokenUse, number>> = DEFAULT_LIFETIMES) {
    this.lifetimes = { ...this.lifetimes, ...lifetimes };
  }

  revokeAll() {
    this.generation += 1;
  }

  private sign(use: TokenUse, { id, email }: { id: string; email?: string }) {
    const exp = Math.floor(Date.now() / 1000) + this.lifetimes[use];
    // The random id keeps two tokens of the same second apart.
    const claims = { _id: id, email, exp, jti: randomUUID() };
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${content}.${this.signature(use, content).toString('base64url')}`;
  }

  private verify(use: TokenUse, token: string): TokenClaims | undefined {
    const [header, payload, signature, ...rest] = token.split('.');
    if (!signature || rest.length > 0) return undefined;
    const expected = this.signature(use, `${header}.${payload}`);
    const given = Buffer.from(signature, 'base64url');
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
    return JSON.parse(Buffer.from(payload, 'base64url').toString('utf8'));
  }

  private signature(use: TokenUse, content: string) {
    return createHmac('sha256', `${this.key}/${use}/${this.generation}`).update(content).digest();
  }
}
