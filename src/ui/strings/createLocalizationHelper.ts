/** A text, or the two forms of one that counts: the parameter `count` chooses. */
export type LocalizedText = string | { readonly one: string; readonly other: string };

type Texts = Readonly<Record<string, LocalizedText>>;

/** The names in braces. A text that counts has `count` too. */
type NameIn<Text> = Text extends `${string}{${infer Name}}${infer Rest}`
  ? Name | NameIn<Rest>
  : Text extends { readonly one: infer One; readonly other: infer Other }
    ? 'count' | NameIn<One> | NameIn<Other>
    : never;

/** What a text needs in the place of each `{name}`. */
type ParamsOf<Text> = [NameIn<Text>] extends [never]
  ? []
  : [params: Readonly<Record<NameIn<Text>, string | number>>];

interface GetString<Table> {
  /** A key that may be one of several takes the parameters of all of them. */
  <Key extends keyof Table>(key: Key, ...params: ParamsOf<Table[Key]>): string;
}

/**
 * The keys whose texts need no parameter, or none but the named ones:
 * `StringKeyOf<typeof getString, 'from' | 'to'>`.
 */
export type StringKeyOf<Lookup, Name = never> =
  Lookup extends GetString<infer Table>
    ? { [Key in keyof Table]: [NameIn<Table[Key]>] extends [Name] ? Key : never }[keyof Table]
    : never;

type Params = Readonly<Record<string, string | number>>;

/** In one pass, so that braces in a parameter stay as they are. */
function fill(text: string, params: Params): string {
  return text.replace(/\{([^{}]+)\}/g, (_, name: string) => String(params[name]));
}

function chooseForm(text: LocalizedText, { count }: Params): string {
  if (typeof text === 'string') return text;
  return Math.abs(Number(count)) === 1 ? text.one : text.other;
}

/**
 * The lookup over a room's texts. So far there is one language, the default one. A table that
 * stands by itself ends with `as const`, since its texts tell which parameters they need.
 */
export function createLocalizationHelper<const Table extends Texts>(tables: {
  default: Table & { [Key in keyof Table]: string extends Table[Key] ? never : unknown };
}): { getString: GetString<Table> } {
  return {
    getString: (key, params: Params = {}) => fill(chooseForm(tables.default[key], params), params),
  };
}
