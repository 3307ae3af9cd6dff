import type { LocalizedText } from './createLocalizationHelper';

type Strings = Readonly<Record<string, LocalizedText>>;

interface Joined<Table> {
  table: Table;
  /** Adds texts to the table. A repeated key doesn't compile, and the error names it. */
  and<More extends Strings>(
    more: More & Record<keyof Table & keyof More, never>,
  ): Joined<Table & More>;
}

export function joinStrings<Table extends Strings>(table: Table): Joined<Table> {
  return { table, and: (more) => joinStrings({ ...table, ...more }) };
}
