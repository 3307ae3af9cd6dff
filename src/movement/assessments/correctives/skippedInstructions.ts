import { createSerialQueue } from '#platform/utilities';

import { log } from '../../base/log';
import type { RecommendedSet } from '../../base/records';
import { storedSkippedPrograms } from '../../base/storedValues';

/** The key of a result's sets: one choice holds for all of them. */
export const toSkipKey = (sets: readonly RecommendedSet[]): string =>
  sets.map(({ id }) => id).join(',');

const readSkipped = async () => (await storedSkippedPrograms.read()) ?? [];

// Changes run in turn. Each stores the whole list, so two at once would lose one.
const inTurn = createSerialQueue();

/** Whether the sets with this key play without their introductions. */
export const isProgramSkipped = (key: string): Promise<boolean> =>
  inTurn(async () => (await readSkipped()).includes(key));
export const checkSkipCorrectivesForSession = (sets: readonly RecommendedSet[]) =>
  isProgramSkipped(toSkipKey(sets));

export const storeRecommendedSetSkipInstructionsState = (
  sets: readonly RecommendedSet[],
  isSkipped: boolean,
): Promise<void> =>
  inTurn(async () => {
    const key = toSkipKey(sets);
    log.info(`The sets ${key} play ${isSkipped ? 'without' : 'with'} their introductions`);
    const others = (await readSkipped()).filter((one) => one !== key);
    await storedSkippedPrograms.write(isSkipped ? [...others, key] : others);
  });
