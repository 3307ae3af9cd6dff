/**
 * A text, or the singular and plural of one with a number. The parameter `count` chooses the form.
 */
export type LocalizedText = string | { readonly one: string; readonly other: string };

type Texts = Readonly<Record<string, LocalizedText>>;

/** The names in braces. A text with two forms also has `count`. */
type NameIn<Text> = Text extends `${string}{${infer Name}}${infer Rest}`
  ? Name | NameIn<Rest>
  : Text extends { readonly one: infer One; readonly other: infer Other }
    ? 'count' | NameIn<One> | NameIn<Other>
    : never;

/** The parameters for each `{name}` in a text. */
type ParamsOf<Text> = [NameIn<Text>] extends [never]
  ? []
  : [params: Readonly<Record<NameIn<Text>, string | number>>];

interface GetString<Table> {
  /** Looks up a text. If the key may be one of several, it needs the parameters of all of them. */
  <Key extends keyof Table>(key: Key, ...params: ParamsOf<Table[Key]>): string;
}

/**
 * The keys whose texts need no parameter, or only the named ones: `StringKeyOf<typeof getString,
 * 'from' | 'to'>`.
 */
export type StringKeyOf<Lookup, Name = never> =
  Lookup extends GetString<infer Table>
    ? { [Key in keyof Table]: [NameIn<Table[Key]>] extends [Name] ? Key : never }[keyof Table]
    : never;

type Params = Readonly<Record<string, string | number>>;

/**
 * Fills in the parameters. All are replaced in one pass, so that braces within a parameter stay the
 * same.
 */
function fill(text: string, params: Params): string {
  return text.replace(/\{([^{}]+)\}/g, (_, name: string) => String(params[name]));
}

function chooseForm(text: LocalizedText, { count }: Params): string {
  if (typeof text === 'string') return text;
  return Math.abs(Number(count)) === 1 ? text.one : text.other;
}

/**
 * Creates the lookup for a folder's texts. So far there is only the default language. A separate
 * table has to end with `as const`, because the texts determine which parameters they need.
 */
export function createLocalizationHelper<const Table extends Texts>(tables: {
  default: Table & { [Key in keyof Table]: string extends Table[Key] ? never : unknown };
}): { getString: GetString<Table> } {
  return {
    getString: (key, params: Params = {}) => fill(chooseForm(tables.default[key], params), params),
  };
}
