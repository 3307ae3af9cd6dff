/** What a record says of itself, and what its class is looked up by. */
export interface RecordIdentifier {
  readonly namespace: string;
  readonly name: string;
  readonly version: number;
}

/** The base of every record of the presentation service. `JSON.stringify` encodes a record. */
export class ZPXVersionedObject implements RecordIdentifier {
  readonly namespace: string;
  /** The family's name, without a version. */
  readonly name: string;
  /** The revision of the namespace that brought this version: a family's numbers have gaps. */
  readonly version: number;

  constructor(namespace: string, name: string, version: number) {
    this.namespace = namespace;
    this.name = name;
    this.version = version;
  }

  /** Namespace, name and version, then the fields in their declared order. */
  toJSON(): Record<string, unknown> {
    return Object.fromEntries(
      Object.entries(this).map(([key, value]: [string, unknown]) => [
        key,
        value instanceof Map ? Object.fromEntries<unknown>(value) : value,
      ]),
    );
  }
}

/** A record that fills a placement, and that a widget transformer draws. */
export class Widget extends ZPXVersionedObject {}

/** Any other record: nested data, an action, a trait, a member of an enumeration. */
export class Struct extends ZPXVersionedObject {}
