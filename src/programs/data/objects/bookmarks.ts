import * as v from 'valibot';

import { dispatch, getActionCreators } from '#core/store';
import { ONE_SECOND_MS, type FieldsOf } from '#platform/utilities';
import { getLabDomain, type Bookmark, type Bookmarks, type CatalogCard } from '#programs/base';

import { keepInCache, storedAsItIs } from './restoring';

export const epochSeconds = () => Math.floor(Date.now() / ONE_SECOND_MS);

const keep = (bookmarks: Bookmarks) => dispatch(getActionCreators().resetBookmarks(bookmarks));

/** Notes that a content was saved, or removed if the association is empty. All cards then know. */
export function noteBookmark(contentId: string, associationId: string): void {
  const bookmark = { associationId, updateTimeEpochSeconds: epochSeconds() };
  keep({ ...getLabDomain().bookmarks, [contentId]: bookmark });
}

/**
 * Updates bookmarks from a page of the catalog, which knows what was saved at the time of its
 * request.
 */
export function resetBookmarksFromCards(
  cards: readonly Pick<CatalogCard, 'contentId' | 'associationId'>[],
  askedAtEpochSeconds: number,
): void {
  const held = new Map<string, Bookmark>(Object.entries(getLabDomain().bookmarks));
  const news = cards.flatMap(({ contentId, associationId = '' }) => {
    const known = held.get(contentId);
    // The person may have changed the bookmark after the page was asked for.
    const isOld = known !== undefined && known.updateTimeEpochSeconds >= askedAtEpochSeconds;
    if (isOld || (known?.associationId ?? '') === associationId) return [];
    return [[contentId, { associationId, updateTimeEpochSeconds: askedAtEpochSeconds }] as const];
  });
  // Only written after a change, as the saved list loads whenever this record is new.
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
