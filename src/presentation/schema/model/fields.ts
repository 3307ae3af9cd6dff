import { isJsonObject, ZPXDecodeError, ZPXDeserializer } from './ZPXDeserializer';
import type { ZPXVersionedObject } from './ZPXVersionedObject';

/**
 * The kind of a record's field. Decoding checks the form of maps alone. `Value` is what the service
 * has agreed to send, and isn't checked: the service may be ahead of this application, and a value
 * that nobody reads must not cost the widget.
 */
export interface Field<Value = unknown> {
  /** `place` names the field for an error. */
  decode(json: unknown, place: string): unknown;
  /** For the types alone: never set. */
  readonly holds?: Value;
}

/** A version's fields, in the order in which they are encoded. */
export type FieldTable = Readonly<Record<string, Field>>;

/** Any field may be without value, except a map. */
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
/** A plain value whose form the service decides. An object stays as it came. */
export const anyValue = plain<unknown>();

export type RecordClass = abstract new (...args: never[]) => ZPXVersionedObject;

/** A nested record or member. The classes only give its type: it decodes as what it names. */
export function nested<Classes extends RecordClass[]>(
  ..._classes: Classes
): Field<InstanceType<Classes[number]>> {
  return { decode: ZPXDeserializer.parseZPXObject };
}

/** A nested record whose family the service decides: who reads it goes by its fields. */
export const anyRecord: Field = { decode: (json) => ZPXDeserializer.parseZPXObject(json) ?? json };

export function listOf<Item>(_item: Field<Item>): Field<readonly NonNullable<Item>[]> {
  return {
    decode: (json) => (Array.isArray(json) ? ZPXDeserializer.parseZPXList(json) : undefined),
  };
}

interface MapField<Value> extends Field<ReadonlyMap<string, Value>> {
  readonly isRequired: true;
}

/** Its values stay as they came. */
export function mapOf<Value>(_value: Field<Value>): MapField<Value> {
  return {
    isRequired: true,
    decode(json, place) {
      if (!isJsonObject(json)) throw new ZPXDecodeError(`${place} is not a map`);
      return new Map(Object.entries(json));
    },
  };
}
