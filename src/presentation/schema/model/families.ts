/*
 * Builds the classes that the versions of a record or enumeration have in common. `familiesOf`
 * fixes the namespace, its functions add the name, and the version comes last, through the
 * constructor. `record` reads the namespace and the name from the static properties, so it needs
 * no instance to know them, and then calls `super(version)`. Versions declared from one family
 * constant share its class, so `instanceof` with that constant matches each of them.
 */
import { Struct, Widget, type ZPXVersionedObject } from './ZPXVersionedObject';

/** The class from which all versions of a record derive. */
export interface Family<Head extends ZPXVersionedObject = ZPXVersionedObject> {
  new (version: number): Head;
  readonly namespace: string;
  readonly familyName: string;
}

export type Named<Namespace extends string, Name extends string> = ZPXVersionedObject & {
  readonly namespace: Namespace;
  readonly name: Name;
};

export interface Member extends Struct {
  readonly stringValue: string;
  readonly intValue: number;
  getStringValue(): this['stringValue'];
  getIntValue(): number;
}

/** The class from which all versions of an enumeration derive. */
export interface EnumerationFamily<Head extends Member = Member> {
  new (version: number, stringValue: string, intValue: number): Head;
  readonly namespace: string;
  readonly familyName: string;
}

/** Returns functions that create the family classes of one namespace. */
export function familiesOf<Namespace extends string>(namespace: Namespace) {
  // Each call creates a new class, even for a name that was used before. Versions that call
  // `struct` separately, as those of Core's `AnalyticsDataTrait` do, therefore have no family
  // class in common for `instanceof`.
  function derive<Name extends string>(
    Base: typeof ZPXVersionedObject,
    name: Name,
  ): Family<Named<Namespace, Name>> {
    return class extends Base {
      static readonly namespace = namespace;
      static readonly familyName = name;
      override readonly namespace = namespace;
      override readonly name = name;

      constructor(version: number) {
        super(namespace, name, version);
      }
    };
  }

  function enumeration<Name extends string>(
    name: Name,
  ): EnumerationFamily<Member & Named<Namespace, Name>> {
    return class extends derive(Struct, name) {
      readonly stringValue: string;
      readonly intValue: number;

      constructor(version: number, stringValue: string, intValue: number) {
        super(version);
        this.stringValue = stringValue;
        this.intValue = intValue;
      }

      getStringValue() {
        return this.stringValue;
      }

      getIntValue() {
        return this.intValue;
      }
    };
  }

  return {
    widget: <Name extends string>(name: Name) => derive(Widget, name),
    // A subclass of `Struct` passed as `Base` becomes part of the record's prototype chain.
    struct: <Name extends string>(name: Name, Base = Struct) => derive(Base, name),
    enumeration,
  };
}
