import { navigateByName } from '#core/navigation';
import type { NavigationAction } from '#presentation/manifests';

/** Decoding doesn't check a record's plain values. One of another kind counts as absent. */
export function asText(value: unknown): string | undefined {
  return typeof value === 'string' && value !== '' ? value : undefined;
}

export function toPressHandler({ navigateToPage, navigateOptions }: NavigationAction): () => void {
  return () => navigateByName(navigateToPage, navigateOptions);
}
