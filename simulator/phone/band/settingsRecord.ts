// A settings record is a header, which names a feature, and that feature's payload, in Base64.

import { fromUint8Array, toUint8Array } from 'js-base64';

import { AccessorySettingHeaderV1, OptionalBoolean, SettingFeatureV1 } from '#native/band-settings';

import {
  halvesOf,
  joinBytes,
  joinDelimited,
  numberField,
  readNumberField,
  splitDelimited,
  splitFields,
} from './wireFormat';

/** A feature's name or number, which may be one that the application doesn't know. */
export type SettingFeature = keyof typeof SettingFeatureV1 | number;

/** A setting's value: a switch, the number in the payload's first field, or the payload itself. */
export type SettingValue = boolean | number | Uint8Array;

const SWITCH = { off: OptionalBoolean.BOOLEAN_FALSE, on: OptionalBoolean.BOOLEAN_TRUE };

export const numberOf = (feature: SettingFeature): number =>
  typeof feature === 'number' ? feature : SettingFeatureV1[feature];

/** Reads one record. Throws if the text is anything else. */
export function readRecord(record: string) {
  const [header, payload, ...rest] = splitDelimited(toUint8Array(record));
  if (!header || !payload || rest.length > 0) throw new RangeError('This is no settings record.');
  return { header, payload, feature: AccessorySettingHeaderV1.decode(header).feature };
}

/** Whether the band accepts a record, which has to be readable down to its payload's fields. */
export function isSoundRecord(record: string): boolean {
  try {
    splitFields(readRecord(record).payload);
    return true;
  } catch {
    return false;
  }
}

/** The band's record after a write. A user profile keeps the fields that weren't written. */
export function mergeRecords(held: string | undefined, written: string): string {
  const { header, payload, feature } = readRecord(written);
  if (held === undefined || feature !== SettingFeatureV1.USER_PROFILE_V1) return written;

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

/** The record for a change that is made on the band itself. */
export function createRecord(feature: SettingFeature, value: SettingValue, at: number): string {
  const { high, low } = halvesOf(at);
  const lastUpdateTime = { millisecondsSinceEpochLow: low, millisecondsSinceEpochHigh: high };
  const header = AccessorySettingHeaderV1.encode({
    metadata: { lastUpdateTime, dataVersion: 1 },
    feature: numberOf(feature),
  }).finish();
  return fromUint8Array(joinDelimited([header, payloadOf(value)]));
}

export function isSwitchedOn(record: string): boolean {
  const position: OptionalBoolean = readNumberField(readRecord(record).payload, 1);
  return position === SWITCH.on;
}
