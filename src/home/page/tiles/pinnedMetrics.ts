// Which tiles the person has chosen. It outlasts the run, and not the person.

import { useSyncExternalStore } from 'react';
import { Subject } from 'rxjs';
import * as v from 'valibot';

import { homePageLog, readCacheFromAsyncStorage } from '#home/feed';
import { Authentication, createPersonMemory } from '#platform/authentication';
import {
  createSerialQueue,
  describeError,
  ONE_SECOND_MS,
  readableItemsOf,
  RivuzePersistentStorage,
  timeout,
} from '#platform/utilities';

export const SELECTED_PINNED_METRICS_CACHE_KEY = 'RivuzeHomePage.selectedPinnedMetrics';

// It names its person: the application may be killed before it is removed.
const StoredChoice = v.object({
  personId: v.nullable(v.string()),
  tileIds: readableItemsOf(v.string()),
});

/** No tile shows until the choice is known. */
const READ_LIMIT_MS = 2 * ONE_SECOND_MS;

const choice = createPersonMemory<readonly string[] | undefined>(() => undefined);
const changes = new Subject<void>();
const inTurn = createSerialQueue();

async function readChoice(): Promise<readonly string[]> {
  const [personId, stored] = await Promise.all([
    Authentication.getCurrentPersonId(),
    readCacheFromAsyncStorage(
      SELECTED_PINNED_METRICS_CACHE_KEY,
      'ReadPinnedMetricsFromCache',
      StoredChoice,
    ),
  ]);
  return stored?.personId === personId ? stored.tileIds : [];
}

function readChoiceOrNone(): Promise<readonly string[]> {
  return timeout(inTurn(readChoice), READ_LIMIT_MS).catch((error: unknown) => {
    homePageLog.error(`[pinnedMetrics] The chosen tiles are unknown: ${describeError(error)}`);
    return [];
  });
}

async function learnChoice(ask: () => Promise<readonly string[]>): Promise<void> {
  await choice.load(ask, (tileIds) => tileIds);
  changes.next();
}

/** Rejects when it can't be stored, and the earlier choice stays. */
export function savePinnedMetrics(tileIds: readonly string[]): Promise<void> {
  return learnChoice(() =>
    inTurn(async () => {
      const text = JSON.stringify({ personId: await Authentication.getCurrentPersonId(), tileIds });
      await RivuzePersistentStorage.setItem(SELECTED_PINNED_METRICS_CACHE_KEY, text);
      return tileIds;
    }),
  );
}

export function forgetPinnedMetrics(): Promise<void> {
  const removal = inTurn(() =>
    RivuzePersistentStorage.removeItem(SELECTED_PINNED_METRICS_CACHE_KEY),
  );
  choice.clear();
  return removal;
}

function followChoice(redraw: () => void): () => void {
  const subscription = changes.subscribe(redraw);
  subscription.add(
    choice.onEmptied(() => {
      redraw();
      restoreChoice();
    }),
  );
  restoreChoice();
  return () => subscription.unsubscribe();
}

function restoreChoice(): void {
  // It fails only when the person has changed meanwhile, and then it is asked again.
  if (!choice.get()) learnChoice(readChoiceOrNone).catch(() => {});
}

/** The ids of the chosen tiles: none for a person who hasn't chosen, undefined until it's known. */
export function usePinnedMetrics(): readonly string[] | undefined {
  return useSyncExternalStore(followChoice, choice.get);
}
