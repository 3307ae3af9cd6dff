import { useMemo } from 'react';

import { debounceIfSet } from '#platform/utilities';

type Press = (() => void) | undefined;

/**
 * Ignores repeated presses within that time. The first one often redraws the page with a new
 * handler, so the time continues across draws.
 */
export function useDebouncedPress(onPress: Press, durationMs: number | undefined): () => void {
  const pass = useMemo(() => debounceIfSet((press: Press) => press?.(), durationMs), [durationMs]);
  return () => pass(onPress);
}
