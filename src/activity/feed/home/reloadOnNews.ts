// The feed loads its cards after every sync. A workout that was added by hand, a goal that was
// changed, a workout that waits for the service and a day that a tile has asked for come without one.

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

/** After each summary and each workout that waits, asks whether the key's cards are out of date. */
export function reloadOnNews(key: string, hasNews: HasNews): void {
  watches.get().set(key, hasNews);
  if (isListening) return;

  isListening = true;
  const look = () =>
    void lookForNews().catch((error: unknown) =>
      log.warn(`No look for news: ${describeError(error)}`),
    );
  ActivitySummaryDataSilo.addEventListener(({ type }) => type === 'LoadSuccess' && look());
  // Offline the feed may not load after a sync.
  onLocalWorkoutsChange(() => void untilSyncEnds(NEVER).then(look));
}

/** A load that has begun will find the news by itself. */
export function stopWatching(key: string): void {
  watches.get().delete(key);
}
