// A settings record is a header, which names a feature, and that feature's payload, in Base64.

import { fromUint8Array, toUint8Array } from 'js-base64';

import {
  halvesOf,
  joinBytes,
  joinDelimited,
  messageField,
  numberField,
  readNumberField,
  splitDelimited,
  splitFields,
} from './wireFormat';

const FEATURES = {
  USER_PROFILE_V1: 1,
  HAPTICS_V1: 2,
  TIME_ZONE_V1: 3,
  PHONE_CALLS_V1: 4,
  TEXT_MESSAGES_V1: 5,
  MUSIC_CONTROLS_V1: 6,
  CLOCK_DISPLAY_V1: 7,
  SENSOR_DATA_CAPTURE_V1: 8,
};

/** By name or by number, which may be one that the application doesn't know. */
export type SettingFeature = keyof typeof FEATURES | number;

/** A switch, the number in the payload's first field, or the payload itself. */
export type SettingValue = boolean | number | Uint8Array;

const HEADER = { metadata: 1, feature: 2 };
const SWITCH = { off: 1, on: 2 };

export const numberOf = (feature: SettingFeature) =>
  typeof feature === 'number' ? feature : FEATURES[feature];

/** Throws for a text that isn't exactly one record. */
export function readRecord(record: string) {
  const [header, payload, ...rest] = splitDelimited(toUint8Array(record));
  if (!header || !payload || rest.length > 0) throw new RangeError('This is no settings record.');
  return { header, payload, feature: readNumberField(header, HEADER.feature) };
}

/** A record that the band can take: it can be read down to its payload's fields. */
export function isSoundRecord(record: string): boolean {
  try {
    splitFields(readRecord(record).payload);
    return true;
  } catch {
    return false;
  }
}

/** What the band holds after a write. A user profile keeps the fields that weren't written. */
export function mergeRecords(held: string | undefined, written: string): string {
  const { header, payload, feature } = readRecord(written);
  if (held === undefined || feature !== FEATURES.USER_PROFILE_V1) return written;

  const fresh = splitFields(payload);
  const kept = splitFields(readRecord(held).payload).filter(
    (field) => !fresh.some(({ number }) => number === field.number),
  );
  const fields = [...kept, ...fresh];
  return fromUint8Array(joinDelimited([header, joinBytes(fields.map(({ bytes }) => bytes))]));
}

function payloadOf(value: SettingValue): Uint8Array {
  if (typeof value === 'boolean') return numberField(1, value ? SWITCH.on : SWITCH.off);
  return typeof value === 'number' ? numberField(1, value) : value;
}

/** The record of a change that is made on the band itself. */
export function createRecord(feature: SettingFeature, value: SettingValue, at: number): string {
  const { high, low } = halvesOf(at);
  const lastUpdateTime = messageField(1, numberField(1, low), numberField(2, high));
  const dataVersion = numberField(2, 1);
  const header = joinBytes([
    messageField(HEADER.metadata, lastUpdateTime, dataVersion),
    numberField(HEADER.feature, numberOf(feature)),
  ]);
  return fromUint8Array(joinDelimited([header, payloadOf(value)]));
}

export function isSwitchedOn(record: string): boolean {
  return readNumberField(readRecord(record).payload, 1) === SWITCH.on;
}
