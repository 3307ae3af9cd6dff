import { useCallback, useEffect, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';

/** Call what it gives after each change: one second after the last of them, `reload` runs once. */
export function useReloadTimer(reload: () => unknown): () => void {
  const [changes, setChanges] = useState(0);

  useEffect(() => {
    if (changes === 0) return;
    const timer = setTimeout(() => void reload(), ONE_SECOND_MS);
    return () => clearTimeout(timer);
  }, [changes, reload]);

  return useCallback(() => setChanges((earlier) => earlier + 1), []);
}
