import { ONE_SECOND_MS } from '#platform/utilities';

import type { ListServiceFailure } from '../ListServiceError';

const LONGEST_WAIT_MS = 10 * ONE_SECOND_MS;

/** Callers that wait to hear of a press, by the press's id. */
const waiting = new Map<string, (failure?: ListServiceFailure) => void>();

export const isAwaited = (pressId: string) => waiting.has(pressId);

/**
 * Resolves when it's known what has become of a press, with the failure if it's undone; after ten
 * seconds without one, since it's kept.
 */
export function waitForAnswer(pressId: string): Promise<ListServiceFailure | undefined> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => tellWhoWaits(pressId), LONGEST_WAIT_MS);
    waiting.set(pressId, (failure) => {
      clearTimeout(timer);
      waiting.delete(pressId);
      resolve(failure);
    });
  });
}

export function tellWhoWaits(pressId: string, failure?: ListServiceFailure): void {
  waiting.get(pressId)?.(failure);
}

/** Ends all waiting: the service is out of reach, and every change is kept. */
export function tellAllWhoWait(): void {
  for (const tell of Array.from(waiting.values())) tell();
}
