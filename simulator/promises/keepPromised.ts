import { unpromised } from './unpromised';

/**
 * What is sure to be in an answer or an event. `true` is a whole value as it is, `[entry]` a list,
 * and a record names its promised fields: `{ listItems: [{ id: true, value: true }] }`. The field
 * "*" stands for each that has no name of its own.
 */
export type Promised = true | readonly [Promised] | { readonly [field: string]: Promised };

const SOMETHING_NEW = 'something new';

/** Reduces a value to what is promised of it. */
export function keepPromised(value: unknown, promised: Promised): unknown {
  const form = unpromised.get();
  if (form === 'sent' || promised === true || typeof value !== 'object' || value === null) {
    return value;
  }

  if (isList(promised)) {
    if (!Array.isArray(value)) return value;
    const entries = value.map((entry) => keepPromised(entry, promised[0]));
    const hasNew = form === 'unknown' && entries.length > 0;
    return hasNew ? [...entries, { [SOMETHING_NEW]: true }] : entries;
  }

  const fields = Object.entries(value).flatMap(([name, field]): [string, unknown][] => {
    const promise = promised[name] ?? promised['*'];
    if (promise) return [[name, keepPromised(field, promise)]];
    if (form === 'left out') return [];
    return [[name, form === 'null' ? null : SOMETHING_NEW]];
  });
  return Object.fromEntries(fields);
}

const isList = (promised: Promised): promised is readonly [Promised] => Array.isArray(promised);
