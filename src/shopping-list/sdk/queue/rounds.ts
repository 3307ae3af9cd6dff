import { createSerialQueue } from '#platform/utilities';

/** Runs the rounds of sending one after another. */
export const nextRound = createSerialQueue();

export const afterThisRound = () => nextRound(async () => {});
