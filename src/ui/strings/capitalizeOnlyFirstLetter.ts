/**
 * Lowercases the whole text, then capitalizes its first character that isn't whitespace.
 */
export function capitalizeOnlyFirstLetter(text: string): string {
  return text.toLowerCase().replace(/\S/u, (first) => first.toUpperCase());
}
