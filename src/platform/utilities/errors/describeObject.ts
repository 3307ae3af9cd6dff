const LONGEST_OBJECT = 1000;

/** For a line that carries a whole object. Never give it a credential or a token. */
export const describeObject = (value: unknown): string =>
  (JSON.stringify(value) ?? 'undefined').slice(0, LONGEST_OBJECT);
