import { createSerialQueue } from '#platform/utilities';

/** One round of sending after another. */
export const nextRound = createSerialQueue();

export const afterThisRound = () => nextRound(async () => {});
