import { Log } from '#platform/utilities';

/** What goes in the place of each `{name}`. */
export type StringParams = Readonly<Record<string, string | number | undefined>>;

/** A text, or the two forms of one that counts: the parameter `count` chooses. */
export type LocalizedText = string | { readonly one: string; readonly other: string };

/** Both functions work when they are taken off the lookup. */
export interface Localization<Key extends string> {
  getString: (key: Key, params?: StringParams) => string;
  /** For a key that comes from outside. One that the table lacks gives "" and a log line. */
  findString: (key: string, params?: StringParams) => string;
}

/** The keys of a lookup: `StringKeyOf<typeof commonStrings>`. */
export type StringKeyOf<Lookup> = Lookup extends Localization<infer Key> ? Key : never;

/** In one pass, so that braces in a parameter stay as they are. */
function fill(text: string, params: StringParams): string {
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String(params[name] ?? placeholder) : placeholder,
  );
}

function chooseForm(text: LocalizedText, { count }: StringParams): string {
  if (typeof text === 'string') return text;
  return Math.abs(Number(count)) === 1 ? text.one : text.other;
}

/** The lookup over a room's texts. So far there is one language, the default one. */
export function createLocalizationHelper<Key extends string>(tables: {
  default: Readonly<Record<Key, LocalizedText>>;
}): Localization<Key> {
  const table: Readonly<Partial<Record<string, LocalizedText>>> = tables.default;

  function findString(key: string, params: StringParams = {}): string {
    const text = Object.hasOwn(table, key) ? table[key] : undefined;
    if (text === undefined) {
      Log.warn('Localization', `There is no text for the key "${key}".`);
      return '';
    }
    return fill(chooseForm(text, params), params);
  }

  return { getString: findString, findString };
}
