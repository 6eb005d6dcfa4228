import { randomBytes } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Account } from './types';

export interface EnvironmentData {
  accounts: Account[];
}

export interface StoredData {
  /** Signs the tokens; made at the first start. */
  secret: string;
  QA: EnvironmentData;
  PROD: EnvironmentData;
}

const isStoredData = (value: unknown): value is StoredData => {
  const { secret, QA, PROD } = (value ?? {}) as Partial<StoredData>;
  return typeof secret === 'string' && Array.isArray(QA?.accounts) && Array.isArray(PROD?.accounts);
};

const read = (file: string): StoredData | undefined => {
  if (!existsSync(file)) return undefined;
  try {
    const data: unknown = JSON.parse(readFileSync(file, 'utf8'));
    if (isStoredData(data)) return data;
  } catch {
    // Handled like a file of another shape.
  }
  const aside = `${file}.unreadable-${Date.now()}`;
  renameSync(file, aside);
  console.error(`The stored accounts cannot be read. They were set aside as ${aside}.`);
  return undefined;
};

/** All accounts of both environments, in memory and, when there is a file, in that file too. */
export class Store {
  data: StoredData;

  constructor(
    private readonly seed: () => Omit<StoredData, 'secret'>,
    private readonly file?: string,
  ) {
    const stored = file ? read(file) : undefined;
    this.data = stored ?? { secret: randomBytes(32).toString('hex'), ...seed() };
    if (!stored) this.save();
  }

  /** Back to the seed. The signing secret stays. */
  reset() {
    this.data = { secret: this.data.secret, ...this.seed() };
    this.save();
  }

  /** Written beside the old file and renamed, so that a crash leaves one of the two whole. */
  save() {
    if (!this.file) return;
    const next = `${this.file}.new`;
    mkdirSync(dirname(this.file), { recursive: true });
    writeFileSync(next, JSON.stringify(this.data), { mode: 0o600 });
    renameSync(next, this.file);
  }
}
