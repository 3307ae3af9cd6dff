import { subscribe } from '#core/store';
import { requestFeedReload } from '#home/feed';
import { createPersonMemory } from '#platform/authentication';
import { ONE_HOUR_MS, ONE_SECOND_MS } from '#platform/utilities';

import {
  findNewest,
  findNewestWithVbf,
  getVbcScans,
  PAGE_SIZE,
  populateAllSessions,
  type VbcScans,
} from '../history';
import { fetchScansForFeed, forceRefreshScansForFeed } from './feedData';

/** The domain's name in logs and metrics, and for a reload. */
const LISTENER_NAME = 'Body';

/**
 * For this time, scans aren't asked for again: every sync loads the cards, but no sync brings a
 * scan.
 */
const FRESH_MS = ONE_HOUR_MS;
const REFRESH_LIMIT_MS = 5 * ONE_SECOND_MS;

interface Loaded {
  loading?: Promise<void>;
  /** When the scans were loaded. Undefined until the history has answered once. */
  at?: number;
  /** The scans that the present cards are made from. */
  scans?: VbcScans;
}

const loaded = createPersonMemory<Loaded>(() => ({}));
let isListening = false;

/**
 * Loads the cards again after a change without a sync, such as a weight that was entered by hand.
 */
function reloadOnNews(): void {
  const held = loaded.get();
  const scans = getVbcScans();
  if (held.loading || !held.scans || held.scans === scans) return;

  const isNews = findNewest(held.scans) !== findNewest(scans);
  held.scans = scans;
  if (isNews) requestFeedReload({ domain: LISTENER_NAME });
}

async function load(held: Loaded): Promise<void> {
  if (held.at === undefined) {
    await fetchScansForFeed();
    const scans = getVbcScans();
    // On a new phone, weights that were entered by hand may fill the newest page, before any scan.
    // The next start remembers what comes now.
    if (scans.size <= PAGE_SIZE && !findNewestWithVbf(scans)) await populateAllSessions();
  } else {
    await forceRefreshScansForFeed(REFRESH_LIMIT_MS);
  }
  held.at = Date.now();
}

/**
 * Gives the person's latest scans, with one request for all cards. Rejects while nobody knows
 * whether there are any. Loading the history also checks the files that a killed capture has left.
 */
export async function loadScans(): Promise<VbcScans> {
  if (!isListening) {
    isListening = true;
    subscribe(reloadOnNews);
  }
  const held = loaded.get();
  if (held.at === undefined || Date.now() - held.at > FRESH_MS) {
    held.loading ??= load(held).finally(() => {
      delete held.loading;
      held.scans = getVbcScans();
    });
    await held.loading.catch((error: unknown) => {
      // The scans that the phone remembers are better than none.
      if (getVbcScans().isEmpty()) throw error;
    });
  }
  return getVbcScans();
}
