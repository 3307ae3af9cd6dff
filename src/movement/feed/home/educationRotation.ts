import { createSerialQueue } from '#platform/utilities';

import { log } from '../../base/log';
import { storedEducationRotation } from '../../base/storedValues';

/** Of each mode, the last iteration: films take more turns than pictures. */
const LAST_ITERATIONS = [3, 1] as const;
const RUNS_PER_ITERATION = 3;

const inTurn = createSerialQueue();

async function store(record: readonly number[]): Promise<void> {
  log.debug(`Education Feed Card - currentIteration ${JSON.stringify(record)}`);
  await storedEducationRotation.write([...record]);
}

/**
 * What the card shows in the run that has begun at `now`, in epoch milliseconds. Each iteration stays
 * for three runs, but the last one only until it's asked for again. Undefined once all are through.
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

/** Whoever has looked into the card gets the next iteration. */
export const skipEducationIteration = (): Promise<void> =>
  inTurn(async () => {
    const [mode, iteration, ...runs] = (await storedEducationRotation.read()) ?? [];
    // Without a run it has been skipped to already.
    if (mode === undefined || iteration === undefined || runs.length === 0) return;
    await store([mode, iteration + 1]);
  });
