import { useEffect, useEffectEvent } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { toastApi } from '#ui/toasts';

const SYNC_CATEGORY = 'ui-sync';

// The next page may appear before the last has gone, which then must not undo the next one's
// settings.
const pagesInFront = new Set<{ blockedIds: readonly string[] }>();

function letSyncToastsThrough(blockedIds: readonly string[]): () => void {
  const page = { blockedIds };
  pagesInFront.add(page);
  toastApi.unsupressToastByCategory(SYNC_CATEGORY);
  for (const id of blockedIds) toastApi.suppressToastById(id);

  return () => {
    pagesInFront.delete(page);
    if (pagesInFront.size === 0) toastApi.suppressToastByCategory(SYNC_CATEGORY);

    const stillBlocked = new Set([...pagesInFront].flatMap((other) => other.blockedIds));
    for (const id of blockedIds) if (!stillBlocked.has(id)) toastApi.unsuppressToastByID(id);
  };
}

/** Shows a sync's toasts while the page is in front, except those with one of these ids. */
export function useSyncToasts(blockedIds: readonly string[] | 'all' = []): void {
  const isFocused = useIsPageFocused();
  const begin = useEffectEvent(() =>
    blockedIds === 'all' ? undefined : letSyncToastsThrough(blockedIds),
  );
  const idsAsText = String(blockedIds);

  useEffect(() => (isFocused ? begin() : undefined), [isFocused, idsAsText]);
}
