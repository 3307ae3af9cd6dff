import { useCallback, useState } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { useLabDomain } from '#programs/base';

/** Does nothing as long as what the slice holds is fresh, or has no further page. */
export type LoadPage = (fromStart: boolean) => Promise<void>;

/**
 * Loads a list of the catalog into the slice as long as it's shown: its first page, and the next one
 * each time that its end is reached. Another list has another `loadPage`.
 */
export function useCatalogPages(loadPage: LoadPage) {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const [end, setEnd] = useState<{ of: LoadPage }>();

  const load = useCallback(async () => {
    await loadPage(end?.of !== loadPage);
    // A slice that was emptied is another question.
    return lifetime;
  }, [loadPage, end, lifetime]);
  const { status, reloadWithoutSpinner } = useAsyncLoader(load);

  const askedPage = end?.of === loadPage ? 'next' : 'first';
  return {
    /** The one that couldn't be loaded, until there is an answer. */
    lostPage: status === 'error' ? askedPage : undefined,
    tryAgain: reloadWithoutSpinner,
    loadNext: () => setEnd({ of: loadPage }),
  } as const;
}
