import * as v from 'valibot';

import { Authentication, createPersonMemory, createPersonRecord } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { describeError, Log, RivuzePersistentStorage } from '#platform/utilities';

const metrics = createMetrics({ serviceName: 'EducationCarousel' });

const RECORD = 'educationCarousel.';
/** Followed by the carousel's id, as earlier releases kept a dismissal. */
const FORMER_KEY = 'RivuzeDomainEducationCarousel_';

/** What the current person has been shown or has dismissed in this run, by carousel id. */
const known = createPersonMemory(() => new Map<string, boolean>());
const runningReads = createPersonMemory(() => new Map<string, Promise<boolean>>());

/** Each person dismisses their own: what one has read is news to the others. */
const dismissalOf = (carouselId: string) =>
  createPersonRecord(`${RECORD}${carouselId}`, v.boolean(), {
    isOnlyCopy: true,
    former: { key: `${FORMER_KEY}${carouselId}`, meaning: true },
  });

async function read(carouselId: string): Promise<boolean> {
  const ofPerson = known.get();
  try {
    // Where nobody is signed in, nobody has dismissed it.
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

/** No while nothing has been read yet. */
export function isKnownToShow(carouselId: string): boolean {
  return known.get().get(carouselId) ?? false;
}

/**
 * Whether the person has never dismissed it. Call it ahead of time, and the carousel is there in the
 * page's first draw. A storage that fails means no, and is asked again the next time.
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

/** Everybody on this phone sees every carousel again, from its next reading on. */
export async function resetEducationCarouselDismissStates(): Promise<void> {
  const keys = await RivuzePersistentStorage.getAllKeys();
  await RivuzePersistentStorage.multiRemove(
    keys.filter((key) => key.includes(`:${RECORD}`) || key.startsWith(FORMER_KEY)),
  );
  known.clear();
}
