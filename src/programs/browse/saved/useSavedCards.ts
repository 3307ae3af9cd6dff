import { useCallback, useEffect, useMemo, useRef, useState } from 'react';

import { useAsyncLoader } from '#platform/loading';
import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { createLogger } from '#platform/utilities';
import { getLabDomain, useLabDomain, type CatalogCard } from '#programs/base';
import { getSavedListPageMAP, resetBookmarksFromCards, updateMediaAssets } from '#programs/data';

export const log = createLogger(CLOUD_LAB_TAG);

const CALLER_ID = 'savedListPage';
const FILTERS = [{ type: 'associationType', value: 'BOOKMARK' }];

interface SavedCards {
  /** Whose they are. */
  lifetime: object;
  cards: readonly CatalogCard[];
}

const picturesOf = (cards: readonly CatalogCard[]) =>
  cards.flatMap(({ image, brandLogo }) => [image, brandLogo]).filter((id) => id !== undefined);

/**
 * What the person has saved, undefined until that is known. It's asked for anew whenever something
 * was saved or taken off, and the last answer stays until the next one.
 */
export function useSavedCards() {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  const bookmarks = useLabDomain((lab) => lab.bookmarks);

  const load = useCallback(async (): Promise<SavedCards> => {
    log.debug('Reloading saved list');
    const { cards } = await getSavedListPageMAP(CALLER_ID, { filterParams: FILTERS });
    return { lifetime, cards };
  }, [lifetime]);
  const { reload, ...state } = useAsyncLoader(load);

  const answer = state.status === 'success' ? state.value : undefined;
  const [last, setLast] = useState<SavedCards>();
  if (answer && answer !== last) setLast(answer);
  const cards = last?.lifetime === lifetime ? last.cards : undefined;

  /** The bookmarks that the list was asked for with, or has brought itself. */
  const known = useRef(bookmarks);
  useEffect(() => {
    if (known.current === bookmarks) return;
    known.current = bookmarks;
    log.debug('Bookmarks override changed');
    reload();
  }, [bookmarks, reload]);

  const askedAt = state.status === 'success' ? state.updateTimeEpochSeconds : 0;
  useEffect(() => {
    if (!answer) return;
    void updateMediaAssets(picturesOf(answer.cards));
    resetBookmarksFromCards(answer.cards, askedAt);
    known.current = getLabDomain().bookmarks;
  }, [answer, askedAt]);

  /** What was taken off is gone at once. */
  const saved = useMemo(
    () => cards?.filter(({ contentId }) => bookmarks[contentId]?.associationId !== ''),
    [cards, bookmarks],
  );
  return { cards: saved, status: state.status, reload };
}
