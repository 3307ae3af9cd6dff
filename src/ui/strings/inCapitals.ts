import { selectLocaleStringForMireoLite } from '#ui/tokens';

/** Writes a label in capitals, or unchanged in the lite look. */
export function inCapitals(text: string): string {
  return selectLocaleStringForMireoLite(text, text.toUpperCase());
}
