// Keeps which tiles each person has chosen, also while others use the phone.

import { useSyncExternalStore } from 'react';
import { Subject } from 'rxjs';
import * as v from 'valibot';

import { homePageLog } from '#home/feed';
import { Authentication, createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  createSerialQueue,
  describeError,
  ONE_SECOND_MS,
  retry,
  timeout,
} from '#platform/utilities';

export const SELECTED_PINNED_METRICS_CACHE_KEY = 'RivuzeHomePage.selectedPinnedMetrics';

const record = createPersonRecord(SELECTED_PINNED_METRICS_CACHE_KEY, v.array(v.string()), {
  isOnlyCopy: true,
});

/** How long the tiles wait for the stored choice. */
const READ_LIMIT_MS = 2 * ONE_SECOND_MS;

const choice = createPersonMemory<readonly string[] | undefined>(() => undefined);
const changes = new Subject<void>();
const inTurn = createSerialQueue();

const readChoice = (): Promise<readonly string[]> =>
  retry(() => inTurn(async () => (await record.read()) ?? []));

async function learnChoice(ask: () => Promise<readonly string[]>): Promise<void> {
  await choice.load(ask, (tileIds) => tileIds);
  changes.next();
}

/** Stores a choice. Rejects if that fails, and the earlier choice stays. */
export function savePinnedMetrics(tileIds: readonly string[]): Promise<void> {
  return learnChoice(() =>
    inTurn(async () => {
      await record.write([...tileIds]);
      return tileIds;
    }),
  );
}

/** Part of a deletion of the person's data. A sign-out or a change of person leaves the choice. */
export async function forgetPinnedMetrics(): Promise<void> {
  await inTurn(async () => {
    if (await Authentication.getCurrentPersonId()) await record.remove();
  });
  choice.clear();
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

/** Reads the stored choice. The tiles wait a moment for it, and also follow one that comes later. */
function restoreChoice(): void {
  if (choice.get()) return;

  const reading = readChoice();
  const inTime = timeout(reading, READ_LIMIT_MS).catch((error: unknown) => {
    homePageLog.error(`[pinnedMetrics] The chosen tiles are unknown: ${describeError(error)}`);
    return [];
  });
  // After a change of person both fail, and the next person's choice is read.
  for (const answer of [inTime, reading]) learnChoice(() => answer).catch(() => {});
}

/**
 * The ids of the chosen tiles. Empty if the person hasn't chosen, and undefined until it's known.
 */
export function usePinnedMetrics(): readonly string[] | undefined {
  return useSyncExternalStore(followChoice, choice.get);
}
