/** Identifies a record's class. */
export interface RecordIdentifier {
  readonly namespace: string;
  readonly name: string;
  readonly version: number;
}

/** The base of every record of the presentation service. `JSON.stringify` encodes a record. */
export class ZPXVersionedObject implements RecordIdentifier {
  readonly namespace: string;
  /** The name of the record's family, without a version. */
  readonly name: string;
  /**
   * The revision of the namespace in which this version was added, so a family's versions have
   * gaps.
   */
  readonly version: number;

  constructor(namespace: string, name: string, version: number) {
    this.namespace = namespace;
    this.name = name;
    this.version = version;
  }

  /** Returns namespace, name and version, and then the fields in their declared order. */
  toJSON(): Record<string, unknown> {
    return Object.fromEntries(
      Object.entries(this).map(([key, value]: [string, unknown]) => [
        key,
        value instanceof Map ? Object.fromEntries<unknown>(value) : value,
      ]),
    );
  }
}

/** A record that fills a placement, and is drawn by a widget transformer. */
export class Widget extends ZPXVersionedObject {}

/** Any other record, such as nested data, an action, a trait or a member of an enumeration. */
export class Struct extends ZPXVersionedObject {}
