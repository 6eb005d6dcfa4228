/*
 * Lets a signed-in user read, change and delete the profile. The requireUser hook supplies the
 * account, which the handlers change in place and then save. New addresses and passwords go
 * through the same checks as at registration.
 */
import type { FastifyInstance } from 'fastify';
import { Platform } from '../../src/core/model/alerts';
import type { ServiceContext } from '../context';
import { refusal, textFields } from '../http';
import { checkNewEmail, hashNewPassword } from './auth';
import { isPassword } from './passwords';
import type { Account } from './types';

type ProfileChanges = Partial<Pick<Account, 'firstName' | 'lastName' | 'workPlace'>>;

const changes = {
  type: 'object',
  properties: {
    firstName: { type: 'string' },
    lastName: { type: 'string' },
    workPlace: { type: ['string', 'null'] },
  },
};

export const registerProfile = (app: FastifyInstance, context: ServiceContext) => {
  // Fastify runs this hook before it checks the body, so the question who is asking is settled
  // first.
  const signed = { preValidation: context.requireUser };

  app.get('/users/profile', signed, async ({ account }) => {
    // Fields are named one by one, so that the password hash and a pending reset code stay out of
    // the answer.
    const { id, email, firstName, lastName, workPlace, authenticationType, createdAt } = account;
    return { id, email, firstName, lastName, workPlace, authenticationType, createdAt };
  });

  app.put<{ Body: ProfileChanges }>(
    '/users/profile',
    { ...signed, schema: { body: changes } },
    async ({ account, body }, reply) => {
      // A field that is left out keeps its value, while a null workPlace clears it. Picking the
      // three names afterwards drops anything else in the body, such as an id.
      const { firstName, lastName, workPlace } = { ...account, ...body };
      Object.assign(account, { firstName, lastName, workPlace });
      context.save();
      return reply.code(204).send();
    },
  );

  app.put<{ Body: { newEmail: string } }>(
    '/users/profile/update-email',
    { ...signed, schema: { body: textFields('newEmail') } },
    async ({ account, body }, reply) => {
      checkNewEmail(context, body.newEmail, account);
      account.email = body.newEmail;
      for (const device of account.devices) {
        // For the email device the token is the address itself, so it has to move along or
        // messages would still name the old one.
        if (device.platform === Platform.email) device.token = body.newEmail;
      }
      context.save();
      return reply.code(204).send();
    },
  );

  app.post<{ Body: { password: string; newPassword: string } }>(
    '/users/profile/update-password',
    { ...signed, schema: { body: textFields('password', 'newPassword') } },
    async ({ account, body }, reply) => {
      // Without a stored hash this check fails, so an account with single sign-on cannot set a
      // password here.
      if (!(await isPassword(body.password, account.passwordHash))) {
        throw refusal(400, 'The current password is wrong.');
      }
      // A password outside the policy throws before the assignment, and the old hash stays.
      account.passwordHash = await hashNewPassword(body.newPassword);
      context.save();
      return reply.code(204).send();
    },
  );

  app.delete<{ Body?: { currentPassword?: unknown } }>(
    '/users/profile',
    signed,
    async ({ account, body }, reply) => {
      // The route has no schema, so the body may be missing or the value may be no text.
      const password = String(body?.currentPassword ?? '');
      // An account without password has nothing to confirm with.
      if (account.passwordHash && !(await isPassword(password, account.passwordHash))) {
        throw refusal(400, 'The current password is wrong.');
      }
      const { accounts } = context.data;
      // The account may have gone while the password was checked. Then indexOf would give -1, and
      // splice would remove the last account instead.
      if (accounts.includes(account)) accounts.splice(accounts.indexOf(account), 1);
      context.save();
      return reply.code(204).send();
    },
  );
};
