const LONGEST_OBJECT = 1000;

/** Describes an object for the log. Never pass credentials or tokens. */
export const describeObject = (value: unknown): string =>
  (JSON.stringify(value) ?? 'undefined').slice(0, LONGEST_OBJECT);
