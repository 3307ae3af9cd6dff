import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { parseJson } from '#platform/utilities';

import { measureData } from '../metrics';
import { storageLog } from './log';

/** The phone's storage refuses entries that are much longer. */
const LONGEST_TEXT = 500_000;

/** A stretch of the value's JSON text. All of one value have the same stamp. */
const Part = v.object({ stamp: v.string(), text: v.string() });
const Entry = v.object({ ...Part.entries, version: v.number(), partCount: v.number() });

const entryOf = (key: string) => createPersonRecord(`lab.${key}`, Entry);
const partOf = (key: string, index: number) => createPersonRecord(`lab.${key}.${index}`, Part);

const split = (text: string): string[] =>
  Array.from({ length: Math.ceil(text.length / LONGEST_TEXT) }, (_, index) =>
    text.slice(index * LONGEST_TEXT, (index + 1) * LONGEST_TEXT),
  );

/** Keeps a value for the person's next start. A failure is logged: the services have it, too. */
export const setLabStateCache = measureData('setLabStateCache')(async (
  key: string,
  version: number,
  value: unknown,
): Promise<void> => {
  const whole = JSON.stringify(value);
  const [text = '', ...further] = split(whole);
  const partCount = further.length + 1;
  if (partCount > 1) {
    storageLog.info(
      `Attempted to store large value (${whole.length} characters) in key=${key}, splitting into ${partCount} elements.`,
    );
  }

  // A part of another value has another stamp, should one of these not be written.
  const stamp = uuid();
  await Promise.all([
    ...further.map((part, index) => partOf(key, index + 1).write({ stamp, text: part })),
    entryOf(key).write({ stamp, text, version, partCount }),
  ]);
});

/** Undefined when there is none of this version, or not all of it. */
export async function getCacheValue<Value>(
  key: string,
  version: number,
  schema: v.GenericSchema<unknown, Value>,
): Promise<Value | undefined> {
  const entry = await entryOf(key).read();
  if (!entry) {
    storageLog.info(`Empty value loaded key=${key}`);
    return undefined;
  }
  if (entry.version !== version) {
    storageLog.info(
      `Version mismatch key=${key}, expected version=${version} storeVersion=${entry.version}`,
    );
    return undefined;
  }

  const further = await Promise.all(
    Array.from({ length: entry.partCount - 1 }, (_, index) => partOf(key, index + 1).read()),
  );
  const texts = further.map((part) => (part?.stamp === entry.stamp ? part.text : undefined));
  const value = texts.includes(undefined)
    ? undefined
    : parseJson([entry.text, ...texts].join(''), schema);
  if (value === undefined) storageLog.warn(`The value of key=${key} is incomplete.`);
  return value;
}
