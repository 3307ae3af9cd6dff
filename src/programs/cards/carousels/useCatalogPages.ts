import { useCallback, useState } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { useLabDomain } from '#programs/base';

/**
 * Loads a page into the slice. If the slice's data is fresh, or there is no next page, it does
 * nothing.
 */
export type LoadPage = (fromStart: boolean) => Promise<void>;

/**
 * Loads a list of the catalog into the slice while it's shown: its first page, and another one each
 * time that its end is reached. Another list needs another `loadPage`.
 */
export function useCatalogPages(loadPage: LoadPage) {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const [end, setEnd] = useState<{ of: LoadPage }>();

  const load = useCallback(async () => {
    await loadPage(end?.of !== loadPage);
    // This depends on the slice's lifetime, as an emptied slice needs another answer.
    return lifetime;
  }, [loadPage, end, lifetime]);
  const { status, reloadWithoutSpinner } = useAsyncLoader(load);

  const askedPage = end?.of === loadPage ? 'next' : 'first';
  return {
    /** The page that couldn't be loaded, until there is an answer. */
    lostPage: status === 'error' ? askedPage : undefined,
    tryAgain: reloadWithoutSpinner,
    loadNext: () => setEnd({ of: loadPage }),
  } as const;
}
