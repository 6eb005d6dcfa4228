import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import {
  AlertDataType,
  type AlertDevice,
  AlertFrequency,
  AlertOperator,
  type AlertRecord,
  AlertType,
  Platform,
} from '../../src/core/model/alerts';
import type { ServiceContext } from '../context';
import { type ById, findById, textList } from '../http';

const enabled = { type: 'boolean' };

const condition = {
  dataType: { enum: Object.values(AlertDataType) },
  operator: { enum: Object.values(AlertOperator) },
  targetValue: { type: 'number' },
  frequency: { enum: Object.values(AlertFrequency) },
};

const newAlert = {
  type: 'object',
  required: ['type', 'entityId'],
  properties: {
    type: { enum: Object.values(AlertType) },
    entityId: { type: 'string' },
    ...condition,
  },
  if: { properties: { type: { enum: [AlertType.SECURITY_DATA, AlertType.WATCHLIST_DATA] } } },
  then: { required: Object.keys(condition) },
};

type AlertBody = Omit<AlertRecord, 'id' | 'enabled' | 'matchedAt'>;

/** The fields of a record that its user may change, taken from a body. */
const pick = <T extends object>(body: T, names: readonly (keyof T)[]) =>
  Object.fromEntries(
    names.filter(name => body[name] !== undefined).map(name => [name, body[name]]),
  ) as Partial<T>;

const ALERT_FIELDS = [
  'type',
  'entityId',
  'dataType',
  'operator',
  'targetValue',
  'frequency',
] as const;

/** Delivery devices, alerts and the inbox of the signed-in user. */
export const registerAlertRoutes = (parent: FastifyInstance, context: ServiceContext) =>
  parent.register(
    async app => {
      const signed = { preValidation: context.requireUser };
      const switched = {
        ...signed,
        schema: { body: { type: 'object', required: ['enabled'], properties: { enabled } } },
      };

      app.get('/me', signed, async ({ account }) => ({ enabled: account.alertsEnabled }));

      app.patch<{ Body: { enabled: boolean } }>(
        '/me',
        switched,
        async ({ account, body }, reply) => {
          account.alertsEnabled = body.enabled;
          context.save();
          return reply.code(204).send();
        },
      );

      app.get('/me/devices', signed, async ({ account }) => account.devices);

      app.post<{ Body: Pick<AlertDevice, 'name' | 'token' | 'platform'> }>(
        '/me/devices',
        {
          ...signed,
          schema: {
            body: {
              type: 'object',
              required: ['name', 'token', 'platform'],
              properties: {
                name: { type: 'string' },
                token: { type: 'string' },
                platform: { enum: Object.values(Platform) },
              },
            },
          },
        },
        async ({ account, body: { name, token, platform } }) => {
          const known = account.devices.find(device => device.token === token);
          if (known) return known;
          const device = { id: randomUUID(), name, token, platform, enabled: true };
          account.devices.push(device);
          context.save();
          return device;
        },
      );

      app.patch<ById & { Body: Partial<AlertDevice> }>(
        '/me/devices/:id',
        {
          ...signed,
          schema: { body: { type: 'object', properties: { enabled, token: { type: 'string' } } } },
        },
        async ({ account, params, body }, reply) => {
          Object.assign(findById(account.devices, params.id), pick(body, ['enabled', 'token']));
          context.save();
          return reply.code(204).send();
        },
      );

      app.delete<ById>('/me/devices/:id', signed, async ({ account, params }, reply) => {
        const device = findById(account.devices, params.id);
        account.devices = account.devices.filter(entry => entry !== device);
        context.save();
        return reply.code(204).send();
      });

      app.get('/me/alerts', signed, async ({ account }) => account.alerts);

      app.post<{ Body: AlertBody }>(
        '/me/alerts',
        { ...signed, schema: { body: newAlert } },
        async ({ account, body }) => {
          const fields = pick(body, ALERT_FIELDS) as AlertBody;
          const alert = { id: randomUUID(), ...fields, enabled: true };
          account.alerts.push(alert);
          context.save();
          return alert;
        },
      );

      app.patch<ById & { Body: Partial<AlertRecord> }>(
        '/me/alerts/:id',
        {
          ...signed,
          schema: { body: { type: 'object', properties: { enabled, ...condition } } },
        },
        async ({ account, params, body }) => {
          const alert = findById(account.alerts, params.id);
          Object.assign(alert, pick(body, ['enabled', ...ALERT_FIELDS]));
          context.save();
          return alert;
        },
      );

      app.delete<ById>('/me/alerts/:id', signed, async ({ account, params }, reply) => {
        const alert = findById(account.alerts, params.id);
        account.alerts = account.alerts.filter(entry => entry !== alert);
        context.save();
        return reply.code(204).send();
      });

      app.get('/me/notifications', signed, async ({ account }) => account.notifications);

      app.get<ById>('/me/notifications/:id', signed, async ({ account, params }) =>
        findById(account.notifications, params.id),
      );

      app.delete<ById>('/me/notifications/:id', signed, async ({ account, params }, reply) => {
        const notification = findById(account.notifications, params.id);
        account.notifications = account.notifications.filter(entry => entry !== notification);
        context.save();
        return reply.code(204).send();
      });

      app.post<{ Body: { notifications: string[] } }>(
        '/me/notifications/read',
        {
          ...signed,
          schema: {
            body: {
              type: 'object',
              required: ['notifications'],
              properties: { notifications: textList },
            },
          },
        },
        async ({ account, body }, reply) => {
          const readAt = new Date(context.clock.now()).toISOString();
          for (const notification of account.notifications) {
            if (body.notifications.includes(notification.id)) notification.readAt ??= readAt;
          }
          context.save();
          return reply.code(204).send();
        },
      );
    },
    { prefix: '/api/v3/alerts-service' },
  );
