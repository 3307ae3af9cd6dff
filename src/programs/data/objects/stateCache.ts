import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { createLastAnswers } from '#platform/loading';
import { parseJson, range } from '#platform/utilities';

import { measureData } from '../metrics';
import { storageLog } from './log';

/** The limit for one entry, as the phone's storage refuses much longer ones. */
const LONGEST_TEXT = 500_000;

/** A piece of the value's JSON text. All pieces of one value have the same stamp. */
const Part = v.object({
  stamp: v.string(),
  text: v.string(),
  version: v.number(),
  partCount: v.number(),
});

/** All names of the cache's records begin with this. */
export const CACHE_PREFIX = 'lab.';

const openPart = (key: string, index: number) =>
  createLastAnswers(CACHE_PREFIX + (index === 0 ? key : `${key}.${index}`), Part).open();

/**
 * Keeps a value for the person's next start. A failure is only logged, as the services have the
 * value too.
 */
export const setLabStateCache = measureData('setLabStateCache')(async (
  key: string,
  version: number,
  value: unknown,
): Promise<void> => {
  const whole = JSON.stringify(value);
  const partCount = Math.ceil(whole.length / LONGEST_TEXT);
  if (partCount > 1) {
    storageLog.info(
      `Attempted to store large value (${whole.length} characters) in key=${key}, splitting into ${partCount} elements.`,
    );
  }

  // If a piece isn't written, its old stamp shows that it belongs to another value.
  const stamp = uuid();
  const keepPart = (index: number) => {
    const text = whole.slice(index * LONGEST_TEXT, (index + 1) * LONGEST_TEXT);
    return openPart(key, index).keep({ stamp, text, version, partCount });
  };
  await Promise.all(range(0, partCount).map(keepPart));
});

/** Reads a value. Undefined if there is none of this version, or if pieces are missing. */
export async function getCacheValue<Value>(
  key: string,
  version: number,
  schema: v.GenericSchema<unknown, Value>,
): Promise<Value | undefined> {
  const first = await openPart(key, 0).recall();
  if (!first) {
    storageLog.info(`Empty value loaded key=${key}`);
    return undefined;
  }
  if (first.version !== version) {
    storageLog.info(
      `Version mismatch key=${key}, expected version=${version} storeVersion=${first.version}`,
    );
    return undefined;
  }

  const further = range(1, first.partCount).map((index) => openPart(key, index).recall());
  const parts = [first, ...(await Promise.all(further))];
  const isWhole = parts.every((part) => part?.stamp === first.stamp);
  const value = isWhole ? parseJson(parts.map((part) => part?.text).join(''), schema) : undefined;
  if (value === undefined) storageLog.warn(`The value of key=${key} is incomplete.`);
  return value;
}
