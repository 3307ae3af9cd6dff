import type { CatalogCard } from '#programs/base';

/** Saved under this association, or taken off with an empty one: every page knows from now on. */
export function noteBookmark(_contentId: string, _associationId: string): void {}

/** A page that was asked for at that time says what is saved. */
export function resetBookmarksFromCards(
  _cards: readonly CatalogCard[],
  _askedAtEpochSeconds: number,
): void {}
