import { navigateByName } from '#core/navigation';
import type { NavigationAction } from '#presentation/manifests';

/**
 * Reads a text from a decoded record, whose plain values aren't checked. Any other kind of value
 * counts as missing.
 */
export function asText(value: unknown): string | undefined {
  return typeof value === 'string' && value !== '' ? value : undefined;
}

export function toPressHandler({ navigateToPage, navigateOptions }: NavigationAction): () => void {
  return () => navigateByName(navigateToPage, navigateOptions);
}
