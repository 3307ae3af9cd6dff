import * as v from 'valibot';

import { createCustomError } from '#platform/utilities';

import type { RecordIdentifier, ZPXVersionedObject } from './ZPXVersionedObject';

export const ZPXDecodeError = createCustomError('ZPXDecodeError');

export type JsonObject = Readonly<Record<string, unknown>>;

export function isJsonObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** The static part of a record's or an enumeration's class. */
export interface Decoder<Decoded extends ZPXVersionedObject = ZPXVersionedObject> {
  readonly identifier: RecordIdentifier;
  /**
   * Creates a record from a parsed object. The object's own namespace, name and version are
   * ignored.
   */
  deserialize(json: JsonObject): Decoded;
  /** Reads the record that the text names. It may be of another class. */
  fromJson(text: string): ZPXVersionedObject;
}

const Identifier = v.object({ namespace: v.string(), name: v.string(), version: v.number() });

const isIdentified = (json: JsonObject): json is JsonObject & RecordIdentifier =>
  v.is(Identifier, json);

const decoders = new Map<string, Decoder>();

function keyOf({ namespace, name, version }: RecordIdentifier) {
  return `${namespace}.${name}V${version}`;
}

export function registerDecoder(decoder: Decoder): void {
  decoders.set(keyOf(decoder.identifier), decoder);
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (cause) {
    throw new ZPXDecodeError('The payload is not JSON', cause);
  }
}

/**
 * Reads a record. If a part of a known type can't be read, all of it fails: there are no partial
 * records.
 */
function deserializeJson(text: string): ZPXVersionedObject {
  const json = parseJson(text);
  if (!isJsonObject(json)) throw new ZPXDecodeError('The payload is not a JSON object');
  if (!isIdentified(json)) {
    throw new ZPXDecodeError('A record lacks its namespace, name or version');
  }
  const decoder = decoders.get(keyOf(json));
  if (!decoder) throw new ZPXDecodeError(`Unknown record ${keyOf(json)}`);
  return decoder.deserialize(json);
}

/**
 * Reads a value. An object becomes the record that it names. Null becomes undefined, and so do
 * unknown records, as the service may be newer than this application. Texts and numbers stay the
 * same.
 */
function parseZPXObject(json: unknown): unknown {
  if (!isJsonObject(json)) return json ?? undefined;
  return isIdentified(json) ? decoders.get(keyOf(json))?.deserialize(json) : undefined;
}

/** Reads a list. Unknown records are left out. */
function parseZPXList(json: readonly unknown[]): unknown[] {
  return json.map(parseZPXObject).filter((item) => item !== undefined);
}

export const ZPXDeserializer = { deserializeJson, parseZPXObject, parseZPXList };
