/** The characters that a metric name may contain. */
export const QMTR_REGEX_PATTERN = /[\w.:@/-]/;

/** Removes the characters that don't match the pattern. */
export function sanitizeString(pattern: RegExp, text: string): string {
  return text.match(new RegExp(pattern, 'g'))?.join('') ?? '';
}
