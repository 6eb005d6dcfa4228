/*
 * Hashes passwords with scrypt, checks them and says what is wrong with a new one. A hash is kept
 * as "salt:key" in hex, and isPassword reads the salt back to derive the key again. Format and key
 * size therefore have to fit the hashes already stored.
 */
import { randomBytes, scrypt, scryptSync, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import {
  hasGoodLength,
  hasLetter,
  hasNumber,
  PassMaxLength,
  PassMinLength,
} from '../../src/core/model/credentials';

const derive = promisify(scrypt) as (
  password: string,
  salt: Buffer,
  size: number,
) => Promise<Buffer>;
/**
 * In bytes. timingSafeEqual throws when the lengths differ, so another size would break every
 * check against an older hash.
 */
const KEY_SIZE = 32;

const format = (salt: Buffer, key: Buffer) => `${salt.toString('hex')}:${key.toString('hex')}`;

export const hashPassword = async (password: string) => {
  const salt = randomBytes(16);
  return format(salt, await derive(password, salt, KEY_SIZE));
};

/** For the seed, which is laid before the service answers anybody. */
export const hashPasswordSync = (password: string) => {
  const salt = randomBytes(16);
  return format(salt, scryptSync(password, salt, KEY_SIZE));
};

export const isPassword = async (password: string, hash: string | undefined) => {
  // Accounts with single sign-on have no hash, and no password fits them.
  if (!hash) return false;
  const [salt, key] = hash.split(':').map(part => Buffer.from(part, 'hex'));
  return timingSafeEqual(await derive(password, salt, KEY_SIZE), key);
};

/** The policy of the service: what is wrong with a new password, or nothing. */
export const passwordFault = (password: string) =>
  hasGoodLength(password) && hasLetter(password) && hasNumber(password)
    ? undefined
    : `Password must have ${PassMinLength} to ${PassMaxLength} characters with a letter and a digit.`;
