import { useCallback, useEffect, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';

/**
 * Gives a function to call after each change. A while after the last change, `reload` runs once.
 */
export function useReloadTimer(reload: () => unknown, afterMs = ONE_SECOND_MS): () => void {
  const [changes, setChanges] = useState(0);

  useEffect(() => {
    if (changes === 0) return;
    const timer = setTimeout(() => void reload(), afterMs);
    return () => clearTimeout(timer);
  }, [changes, reload, afterMs]);

  return useCallback(() => setChanges((earlier) => earlier + 1), []);
}
