import * as v from 'valibot';

import { Authentication, createPersonMemory, createPersonRecord } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { describeError, Log, RivuzePersistentStorage } from '#platform/utilities';

const metrics = createMetrics({ serviceName: 'EducationCarousel' });

const RECORD = 'educationCarousel.';
/**
 * The prefix of the keys under which earlier releases stored a dismissal. The carousel's id
 * follows.
 */
const FORMER_KEY = 'RivuzeDomainEducationCarousel_';

/** What this run knows of the current person: whether each carousel should show, by its id. */
const known = createPersonMemory(() => new Map<string, boolean>());
const runningReads = createPersonMemory(() => new Map<string, Promise<boolean>>());

/**
 * The record of a dismissal. Each person has their own, because the cards are new to the others.
 */
const dismissalOf = (carouselId: string) =>
  createPersonRecord(`${RECORD}${carouselId}`, v.boolean(), {
    isOnlyCopy: true,
    former: { key: `${FORMER_KEY}${carouselId}`, meaning: true },
  });

async function read(carouselId: string): Promise<boolean> {
  const ofPerson = known.get();
  try {
    // Without a signed-in person, nobody can have dismissed the carousel.
    const isAnybodyThere = (await Authentication.getCurrentPersonId()) !== null;
    const isShown = !isAnybodyThere || !(await dismissalOf(carouselId).read());
    ofPerson.set(carouselId, isShown);
    metrics.recordCounter(carouselId, 'Visibility', isShown ? 1 : 0);
    return isShown;
  } catch (error) {
    Log.error('EducationCarousel', `${carouselId} can't be read: ${describeError(error)}`);
    return false;
  }
}

/** Whether the carousel is known to show. False until the record has been read. */
export function isKnownToShow(carouselId: string): boolean {
  return known.get().get(carouselId) ?? false;
}

/**
 * Whether the carousel should show, because the person hasn't dismissed it. Call this ahead of
 * time, so that the carousel is there in the page's first draw. If the storage fails, the answer is
 * false, and it's read again the next time.
 */
export async function shouldShowEducationCarousel(carouselId: string): Promise<boolean> {
  const isShown = known.get().get(carouselId);
  if (isShown !== undefined) return isShown;

  const reads = runningReads.get();
  const reading = reads.get(carouselId) ?? read(carouselId).finally(() => reads.delete(carouselId));
  reads.set(carouselId, reading);
  return reading;
}

export async function markEducationCarouselAsDismissed(carouselId: string): Promise<void> {
  const ofPerson = known.get();
  await dismissalOf(carouselId).write(true);
  ofPerson.set(carouselId, false);
  metrics.recordCounter(carouselId, 'Dismiss', 1);
}

/**
 * Deletes all dismissals on this phone. Each carousel shows again after its record is next read.
 */
export async function resetEducationCarouselDismissStates(): Promise<void> {
  const keys = await RivuzePersistentStorage.getAllKeys();
  await RivuzePersistentStorage.multiRemove(
    keys.filter((key) => key.includes(`:${RECORD}`) || key.startsWith(FORMER_KEY)),
  );
  known.clear();
}
