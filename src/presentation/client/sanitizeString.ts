/** The characters that a metric name can hold. */
export const QMTR_REGEX_PATTERN = /[\w.:@/-]/;

/** The text without the characters that lie outside the pattern. */
export function sanitizeString(pattern: RegExp, text: string): string {
  return text.match(new RegExp(pattern, 'g'))?.join('') ?? '';
}
