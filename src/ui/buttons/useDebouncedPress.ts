import { useMemo } from 'react';

import { debounceIfSet } from '#platform/utilities';

type Press = (() => void) | undefined;

/** A first press often redraws the page with a new handler: the burst outlasts that. */
export function useDebouncedPress(onPress: Press, durationMs: number | undefined): () => void {
  const pass = useMemo(() => debounceIfSet((press: Press) => press?.(), durationMs), [durationMs]);
  return () => pass(onPress);
}
