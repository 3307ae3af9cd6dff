import * as v from 'valibot';

import { dispatch, getActionCreators } from '#core/store';
import { ONE_SECOND_MS, type FieldsOf } from '#platform/utilities';
import { getLabDomain, type Bookmark, type Bookmarks, type CatalogCard } from '#programs/base';

import { keepInCache, storedAsItIs } from './restoring';

export const epochSeconds = () => Math.floor(Date.now() / ONE_SECOND_MS);

const keep = (bookmarks: Bookmarks) => dispatch(getActionCreators().resetBookmarks(bookmarks));

/** Saved under this association, or taken off with an empty one: every card knows from now on. */
export function noteBookmark(contentId: string, associationId: string): void {
  const bookmark = { associationId, updateTimeEpochSeconds: epochSeconds() };
  keep({ ...getLabDomain().bookmarks, [contentId]: bookmark });
}

/** A page that was asked for at that time says what is saved. */
export function resetBookmarksFromCards(
  cards: readonly Pick<CatalogCard, 'contentId' | 'associationId'>[],
  askedAtEpochSeconds: number,
): void {
  const held = new Map<string, Bookmark>(Object.entries(getLabDomain().bookmarks));
  const news = cards.flatMap(({ contentId, associationId = '' }) => {
    const known = held.get(contentId);
    // The page may have been on its way when the person changed it.
    const isOld = known !== undefined && known.updateTimeEpochSeconds >= askedAtEpochSeconds;
    if (isOld || (known?.associationId ?? '') === associationId) return [];
    return [[contentId, { associationId, updateTimeEpochSeconds: askedAtEpochSeconds }] as const];
  });
  // The saved list loads whenever this is another record.
  if (news.length > 0) keep(Object.fromEntries([...held, ...news]));
}

keepInCache({
  key: 'bookmarks',
  version: () => 1,
  ...storedAsItIs<Bookmarks>(
    v.record(
      v.string(),
      v.object({
        associationId: v.string(),
        updateTimeEpochSeconds: v.number(),
      } satisfies FieldsOf<Bookmark>),
    ),
  ),
  getSource: ({ bookmarks }) => bookmarks,
  restore: (bookmarks) => keep({ ...bookmarks, ...getLabDomain().bookmarks }),
});
