import type { Family } from './families';
import type { FieldTable, ValuesOf } from './fields';
import { type Decoder, type JsonObject, ZPXDeserializer } from './ZPXDeserializer';
import type { ZPXVersionedObject } from './ZPXVersionedObject';

/** The class of one version of a record. Its constructor takes the fields by name. */
export interface VersionClass<
  Instance extends ZPXVersionedObject,
  Values,
> extends Decoder<Instance> {
  new (values: Values): Instance;
}

type Versioned<Head, Version, Fields extends FieldTable> = Head &
  ValuesOf<Fields> & { readonly version: Version };

/**
 * Creates the base of a version's class: `class DurationV8 extends record(Duration, 8, { … }) {}`.
 */
export function record<
  Head extends ZPXVersionedObject,
  Version extends number,
  Fields extends FieldTable,
>(
  family: Family<Head>,
  version: Version,
  fields: Fields,
): VersionClass<Versioned<Head, Version, Fields>, ValuesOf<Fields>> {
  const { namespace, familyName: name } = family;
  const Base: Family = family;

  class VersionedRecord extends Base {
    static readonly identifier = { namespace, name, version };
    static readonly fromJson = ZPXDeserializer.deserializeJson;

    constructor(values: JsonObject) {
      super(version);
      Object.assign(this, Object.fromEntries(Object.keys(fields).map((key) => [key, values[key]])));
    }

    static deserialize(json: JsonObject) {
      const values = Object.entries(fields).map(([key, field]): [string, unknown] => [
        key,
        field.decode(json[key], `${name}V${version}.${key}`),
      ]);
      return new this(Object.fromEntries(values));
    }
  }

  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- The fields come from the table.
  return VersionedRecord as never;
}

type Trait<Instance extends ZPXVersionedObject> = Instance & {
  readonly [Key in Uncapitalize<Instance['name']>]: Instance;
};

/**
 * Declares a record that widgets have in a field with its name. The record has this field too,
 * which returns itself, so that widgets and traits can be read in the same way.
 */
export function trait<
  Head extends ZPXVersionedObject,
  Version extends number,
  Fields extends FieldTable,
>(
  family: Family<Head>,
  version: Version,
  fields: Fields,
): VersionClass<Trait<Versioned<Head, Version, Fields>>, ValuesOf<Fields>> {
  const TraitRecord = record(family, version, fields);
  const ownField = family.familyName.replace(/^./, (initial) => initial.toLowerCase());

  // The field is on the prototype, so that it isn't encoded.
  Object.defineProperty(TraitRecord.prototype, ownField, {
    get(this: unknown) {
      return this;
    },
  });

  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- The field is defined above.
  return TraitRecord as never;
}
