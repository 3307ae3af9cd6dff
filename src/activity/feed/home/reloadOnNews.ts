// Reloads the feed's cards when activity has news. The feed itself only loads them after a sync,
// but workouts by hand, changed goals, waiting workouts and days that a tile has requested come
// without one.

import { NEVER } from 'rxjs';

import { ActivitySummaryDataSilo, onLocalWorkoutsChange } from '#activity/data';
import { isSyncRunning, untilSyncEnds } from '#biometrics/data';
import { loadFeedCardsAgain } from '#home/feed';
import { createPersonMemory } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { LISTENER_NAME } from './cards';
import { log } from './metrics';

type HasNews = () => boolean | Promise<boolean>;

const watches = createPersonMemory(() => new Map<string, HasNews>());
let isListening = false;

async function lookForNews(): Promise<void> {
  const answers = await Promise.all([...watches.get().values()].map(async (hasNews) => hasNews()));
  if (!answers.includes(true) || isSyncRunning() || watches.get().size === 0) return;

  watches.get().clear();
  loadFeedCardsAgain({ domain: LISTENER_NAME });
}

/**
 * Calls `hasNews` after each new summary or waiting workout, and reloads the cards if it says so.
 */
export function reloadOnNews(key: string, hasNews: HasNews): void {
  watches.get().set(key, hasNews);
  if (isListening) return;

  isListening = true;
  const look = () =>
    void lookForNews().catch((error: unknown) =>
      log.warn(`No look for news: ${describeError(error)}`),
    );
  ActivitySummaryDataSilo.addEventListener(({ type }) => type === 'LoadSuccess' && look());
  // Without a network, the feed may not load after a sync, so its end is awaited here too.
  onLocalWorkoutsChange(() => void untilSyncEnds(NEVER).then(look));
}

/**
 * Stops looking for news of these cards. Call it when they are loaded, as that finds the news by
 * itself.
 */
export function stopWatching(key: string): void {
  watches.get().delete(key);
}
