import { createSerialQueue } from '#platform/utilities';

import { log } from '../../base/log';
import { storedEducationRotation } from '../../base/storedValues';

/** The last iteration of each mode. Films have more than pictures. */
const LAST_ITERATIONS = [3, 1] as const;
const RUNS_PER_ITERATION = 3;

const inTurn = createSerialQueue();

async function store(record: readonly number[]): Promise<void> {
  log.debug(`Education Feed Card - currentIteration ${JSON.stringify(record)}`);
  await storedEducationRotation.write([...record]);
}

/**
 * Gives what the card shows in the run that has begun at `now`, in epoch milliseconds. Each
 * iteration stays for three runs, but the last one only until the next request. Undefined once all
 * have been shown.
 */
export const getEducationIteration = (
  now: number,
  hasVideos: boolean,
): Promise<number | undefined> =>
  inTurn(async () => {
    const record = await storedEducationRotation.read();
    const mode = hasVideos ? 0 : 1;
    const [lastMode, iteration = 0, ...runs] = record ?? [];
    if (!record) {
      await store([0, 0, now]);
      return 0;
    }
    if (lastMode !== mode) {
      await store([mode, 0, now]);
      return 0;
    }
    if (iteration >= LAST_ITERATIONS[mode]) return undefined;
    if (runs.at(-1) === now) return iteration;
    if (runs.length < RUNS_PER_ITERATION) {
      await store([...record, now]);
      return iteration;
    }
    await store([mode, iteration + 1, now]);
    return iteration + 1;
  });

/** Moves on to the next iteration after the person has looked into the card. */
export const skipEducationIteration = (): Promise<void> =>
  inTurn(async () => {
    const [mode, iteration, ...runs] = (await storedEducationRotation.read()) ?? [];
    // Without a run, it was just reached by skipping.
    if (mode === undefined || iteration === undefined || runs.length === 0) return;
    await store([mode, iteration + 1]);
  });
