const LONGEST_TEXT = 1000;

/** A workout's record grows long. */
export const printForLog = (value: unknown): string =>
  (JSON.stringify(value) ?? '').slice(0, LONGEST_TEXT);
