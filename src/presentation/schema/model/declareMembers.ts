import type { EnumerationFamily, Member } from './families';
import { type Decoder, type JsonObject, ZPXDecodeError, ZPXDeserializer } from './ZPXDeserializer';

type SnakeCased<
  Rest extends string,
  Done extends string,
> = Rest extends `${infer Next}${infer More}`
  ? SnakeCased<More, `${Done}${Next extends Lowercase<Next> ? '' : '_'}${Uppercase<Next>}`>
  : Done;

/** The constant's name for a value: `FEED_MANAGED` for "feedManaged", and `R_P_E` for "RPE". */
type ConstantName<Value extends string> = SnakeCased<Uncapitalize<Value>, ''>;

function constantNameOf(stringValue: string) {
  return stringValue.replace(/(?!^)[A-Z]/g, '_$&').toUpperCase();
}

type Constants<Instance extends Member> = {
  readonly [Value in Instance['stringValue'] as ConstantName<Value>]: Instance;
};

interface Lookups<Instance extends Member> extends Decoder<Instance> {
  /** All values, for the next version to repeat. */
  readonly stringValues: readonly Instance['stringValue'][];
  fromStringValue(stringValue: string): Instance;
  fromIntValue(intValue: number): Instance;
}

/** The class of one version of an enumeration. Each member exists once: compare them with `===`. */
export type EnumerationClass<Instance extends Member> = (abstract new () => Instance) &
  Constants<Instance> &
  Lookups<Instance>;

type MemberValues<Value extends string> = Value[] | Record<Value, number>;

function withIntValues(values: MemberValues<string>): [string, number][] {
  return Array.isArray(values)
    ? values.map((value, position) => [value, position])
    : Object.entries(values);
}

/**
 * Declares a version of an enumeration. If the members are a list, their int values are their
 * positions.
 */
export function members<Head extends Member, Version extends number, const Value extends string>(
  family: EnumerationFamily<Head>,
  version: Version,
  values: MemberValues<Value>,
): EnumerationClass<Head & { readonly version: Version; readonly stringValue: Value }> {
  const { namespace, familyName: name } = family;
  const Base: EnumerationFamily = family;
  class Enumeration extends Base {}

  const all = withIntValues(values).map(([text, int]) => new Enumeration(version, text, int));

  function find(matches: (member: Member) => boolean, describeFailure: () => string) {
    const member = all.find(matches);
    if (!member) throw new ZPXDecodeError(describeFailure());
    return member;
  }

  const lookups: Lookups<Member> = {
    identifier: { namespace, name, version },
    stringValues: all.map((member) => member.stringValue),
    fromJson: ZPXDeserializer.deserializeJson,
    fromStringValue: (value) =>
      find(
        (member) => member.stringValue === value,
        () => `Invalid string value ${value}`,
      ),
    fromIntValue: (value) =>
      find(
        (member) => member.intValue === value,
        () => `Invalid int value ${value}`,
      ),
    deserialize: (json: JsonObject) =>
      find(
        (member) => member.stringValue === json.stringValue && member.intValue === json.intValue,
        () => `Bad ${name}V${version} ${JSON.stringify(json)}`,
      ),
  };
  const constants = Object.fromEntries(
    all.map((member) => [constantNameOf(member.stringValue), member]),
  );

  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- The constants come from the values.
  return Object.assign(Enumeration, lookups, constants) as never;
}
