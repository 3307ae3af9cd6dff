import { selectLocaleStringForMireoLite } from '#ui/tokens';

/** A label as the look writes it: in capitals, or in the lite look as it is. */
export function inCapitals(text: string): string {
  return selectLocaleStringForMireoLite(text, text.toUpperCase());
}
