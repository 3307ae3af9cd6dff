import { useCallback, useEffect, useMemo, useRef } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { createLogger } from '#platform/utilities';
import { getLabDomain, useLabDomain } from '#programs/base';
import { loadDao, resetBookmarksFromCards } from '#programs/data';

export const log = createLogger(CLOUD_LAB_TAG);

/**
 * Gives what the person has saved. Undefined until that is known. It's loaded again whenever
 * something was saved or removed, and the last answer stays until the next one.
 */
export function useSavedCards() {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const cards = useLabDomain((lab) => lab.savedCards);
  const bookmarks = useLabDomain((lab) => lab.bookmarks);

  const load = useCallback(async () => {
    log.debug('Reloading saved list');
    await loadDao('savedListPage', 'savedCardsDao');
    // This depends on the slice's lifetime, as an emptied slice needs another answer.
    return { lifetime, cards: getLabDomain().savedCards ?? [] };
  }, [lifetime]);
  const { reload, reloadWithoutSpinner, ...state } = useAsyncLoader(load);
  const answer = state.value;

  /** The bookmarks at the time of the request, or those that the list has brought itself. */
  const known = useRef(bookmarks);
  useEffect(() => {
    if (known.current === bookmarks) return;
    known.current = bookmarks;
    log.debug('Bookmarks override changed');
    reloadWithoutSpinner();
  }, [bookmarks, reloadWithoutSpinner]);

  const askedAt = state.status === 'success' ? state.updateTimeEpochSeconds : 0;
  useEffect(() => {
    if (!answer) return;
    // Only cards that name their association are used here, though all of them are saved.
    const associated = answer.cards.filter(({ associationId }) => associationId);
    resetBookmarksFromCards(associated, askedAt);
    known.current = getLabDomain().bookmarks;
  }, [answer, askedAt]);

  /**
   * Removed contents disappear at once. If the catalog doesn't say on its cards what is saved, only
   * the next answer counts, as each of its pages makes everything look removed.
   */
  const saved = useMemo(
    () =>
      cards?.filter(
        ({ contentId, associationId }) =>
          !associationId || bookmarks[contentId]?.associationId !== '',
      ),
    [cards, bookmarks],
  );
  return { cards: saved, status: state.status, reload, reloadWithoutSpinner };
}
