import { isJsonObject, ZPXDecodeError, ZPXDeserializer } from './ZPXDeserializer';
import type { ZPXVersionedObject } from './ZPXVersionedObject';

/**
 * The type of a record's field. Decoding only checks whether maps are maps. `Value` is what the
 * service should send, but it isn't checked: the service may be newer than this application, and a
 * value that nobody reads must not make the widget fail.
 */
export interface Field<Value = unknown> {
  /** Decodes the field's value. `place` is the field's name for errors. */
  decode(json: unknown, place: string): unknown;
  /** This field is never set. It only carries the type. */
  readonly holds?: Value;
}

/** The fields of a version, in the order in which they are encoded. */
export type FieldTable = Readonly<Record<string, Field>>;

/** The values of a version's fields. All except maps may be undefined. */
export type ValuesOf<Fields extends FieldTable> = {
  readonly [Key in keyof Fields]?: Fields[Key]['holds'];
} & {
  readonly [
    Key in keyof Fields as Fields[Key] extends MapField<unknown> ? Key : never
  ]: NonNullable<Fields[Key]['holds']>;
};

function plain<Value>(): Field<Value | null> {
  return { decode: (json) => json };
}

export const text = plain<string>();
export const number = plain<number>();
export const flag = plain<boolean>();
/** A plain value in any form. Objects aren't decoded. */
export const anyValue = plain<unknown>();

export type RecordClass = abstract new (...args: never[]) => ZPXVersionedObject;

/**
 * A nested record or member. The classes are only used for its type, as it's decoded by its own
 * name.
 */
export function nested<Classes extends RecordClass[]>(
  ..._classes: Classes
): Field<InstanceType<Classes[number]>> {
  return { decode: ZPXDeserializer.parseZPXObject };
}

/** A nested record of any family. Code that uses it has to check its fields. */
export const anyRecord: Field = { decode: (json) => ZPXDeserializer.parseZPXObject(json) ?? json };

export function listOf<Item>(_item: Field<Item>): Field<readonly NonNullable<Item>[]> {
  return {
    decode: (json) => (Array.isArray(json) ? ZPXDeserializer.parseZPXList(json) : undefined),
  };
}

interface MapField<Value> extends Field<ReadonlyMap<string, Value>> {
  readonly isRequired: true;
}

/** A map. Its values aren't decoded. */
export function mapOf<Value>(_value: Field<Value>): MapField<Value> {
  return {
    isRequired: true,
    decode(json, place) {
      if (!isJsonObject(json)) throw new ZPXDecodeError(`${place} is not a map`);
      return new Map(Object.entries(json));
    },
  };
}
