/*
 * Answers log-in, registration, token refresh and password reset, and lends its checks of new
 * addresses and passwords to the profile routes. Handlers look up an account in the context's
 * data, change that object in place and then call context.save. Log-in, registration and refresh
 * end by issuing tokens. A reset runs through request, verify and change, tied together by the
 * code kept on the account.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { isEmailAddress } from '../../src/core/model/credentials';
import type { ServiceContext } from '../context';
import { refusal, textFields } from '../http';
import { hashPassword, isPassword, passwordFault } from './passwords';
import type { EnvironmentData } from './store';
import type { Account } from './types';

const RESET_CODE = '123456';

interface Credentials {
  email: string;
  password: string;
}

interface Registration extends Credentials {
  isTermsAccepted?: boolean;
  firstName?: string;
  lastName?: string;
}

interface ResetBody {
  email: string;
  verificationCode: string;
  newPassword: string;
}

export const findByEmail = ({ accounts }: EnvironmentData, email: string) =>
  accounts.find(account => account.email.toLowerCase() === email.toLowerCase());

/** Refuses an address that is none or that another account has. */
export const checkNewEmail = (context: ServiceContext, email: string, owner?: Account) => {
  if (!isEmailAddress(email)) throw refusal(400, 'This is no email address.');
  // A change of email passes its own account as owner, so a user may rewrite the case of the same
  // address. Registration passes none, and any match is refused.
  const taken = findByEmail(context.data, email);
  // The sign-up screen looks for exactly this text.
  if (taken && taken !== owner) throw refusal(400, 'Email already in use.');
};

/** The hash of a new password; refuses one outside the policy. */
export const hashNewPassword = (password: string) => {
  const fault = passwordFault(password);
  // Thrown at once and not as a rejected promise. The callers await this inside async handlers,
  // where both end in the same refusal.
  if (fault) throw refusal(400, fault);
  return hashPassword(password);
};

/**
 * Log-in, registration, token refresh and password reset. To the app a 401 says that its token is no
 * good, so only a bad token gets one; all else that is refused is a 400.
 */
export const registerAuth = (app: FastifyInstance, context: ServiceContext) => {
  // The data is not taken out here but read from the context at each request, so a handler works
  // on what the context holds at that time.
  const { clock, tokens } = context;

  const credentials = { schema: { body: textFields('email', 'password') } };

  app.post<{ Body: Credentials }>('/authentication/login', credentials, async ({ body }) => {
    const account = findByEmail(context.data, body.email);
    // An unknown address and a wrong password get the same answer. An account without a hash, as
    // with single sign-on, fails here too.
    if (!account || !(await isPassword(body.password, account.passwordHash))) {
      throw refusal(400, 'Wrong email or password.');
    }
    return tokens.issue(account);
  });

  const names = textFields('email', 'password', 'firstName', 'lastName');
  // Replaces the list of required fields: the names are still checked as text when sent, but may
  // be left out.
  const registration = { schema: { body: { ...names, required: ['email', 'password'] } } };

  app.post<{ Body: Registration }>('/authentication/register', registration, async ({ body }) => {
    const { email, password, firstName = ' ', lastName = ' ', isTermsAccepted } = body;
    // Only an explicit false is refused; a body without the field passes.
    if (isTermsAccepted === false) throw refusal(400, 'The terms must be accepted.');
    checkNewEmail(context, email);
    const passwordHash = await hashNewPassword(password);
    // Again: the same address may have been registered while the hash was made.
    checkNewEmail(context, email);
    const account: Account = {
      id: randomUUID(),
      email,
      firstName,
      lastName,
      workPlace: null,
      authenticationType: 'email_password',
      createdAt: new Date(clock.now()).toISOString(),
      passwordHash,
      watchlists: [],
      alertsEnabled: true,
      devices: [],
      alerts: [],
      notifications: [],
    };
    // Nothing is awaited between the second check and this line, so no other request can take the
    // address in between.
    context.data.accounts.push(account);
    context.save();
    return tokens.issue(account);
  });

  app.post<{ Body?: { refreshToken?: unknown } }>(
    '/authentication/v2/token/refresh',
    async ({ body }) => {
      const id = tokens.read('refresh', body?.refreshToken);
      const account = context.data.accounts.find(entry => entry.id === id);
      // A token can outlast its account, for example after the user has deleted it.
      if (!account) throw refusal(401, 'The session has ended.');
      return tokens.issue(account);
    },
  );

  const FORGOT_PASSWORD = '/users/profile/forgot-password';

  // Shared by verify and change. An unknown address, an account with no reset under way and a
  // wrong code are all refused alike.
  const findForReset = ({ email, verificationCode }: Omit<ResetBody, 'newPassword'>) => {
    const account = findByEmail(context.data, email);
    if (!account?.resetCode || account.resetCode !== verificationCode) {
      throw refusal(400, 'Wrong code.');
    }
    return account;
  };

  app.post<{ Body: { email: string } }>(
    `${FORGOT_PASSWORD}/request`,
    { schema: { body: textFields('email') } },
    async ({ body }, reply) => {
      const account = findByEmail(context.data, body.email);
      if (!account) throw refusal(400, 'There is no account with this email address.');
      if (account.authenticationType === 'okta') {
        throw refusal(400, 'This account signs in through single sign-on.');
      }
      // From now on verify and change accept this code, until a change uses it up.
      account.resetCode = RESET_CODE;
      context.save();
      console.log(`Code for the password reset: ${RESET_CODE}`);
      return reply.code(204).send();
    },
  );

  app.post<{ Body: ResetBody }>(
    `${FORGOT_PASSWORD}/verify`,
    { schema: { body: textFields('email', 'verificationCode') } },
    async ({ body }, reply) => {
      // Only checks and leaves the code in place, as the change has to send it once more.
      findForReset(body);
      return reply.code(204).send();
    },
  );

  app.post<{ Body: ResetBody }>(
    `${FORGOT_PASSWORD}/change`,
    { schema: { body: textFields('email', 'verificationCode', 'newPassword') } },
    async ({ body }, reply) => {
      // Checked first, so that a wrong code is refused before any hashing is done.
      findForReset(body);
      const passwordHash = await hashNewPassword(body.newPassword);
      // Looked up again, because another request may have used the code or removed the account
      // while the hash was made.
      const account = findForReset(body);
      account.passwordHash = passwordHash;
      delete account.resetCode;
      context.save();
      return reply.code(204).send();
    },
  );
};
