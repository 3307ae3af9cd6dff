import { createMetrics } from '#platform/metrics';
import { describeError, Log, RivuzePersistentStorage } from '#platform/utilities';

const KEY_PREFIX = 'RivuzeDomainEducationCarousel_';

const metrics = createMetrics({ serviceName: 'EducationCarousel' });

/** Both by carousel id. */
const known = new Map<string, boolean>();
const runningReads = new Map<string, Promise<boolean>>();

async function read(carouselId: string): Promise<boolean> {
  try {
    const stored = await RivuzePersistentStorage.getItem(KEY_PREFIX + carouselId);
    // A dismissal that came meanwhile is newer than what was read.
    const isShown = known.get(carouselId) ?? stored === null;
    known.set(carouselId, isShown);
    metrics.recordCounter(carouselId, 'Visibility', isShown ? 1 : 0);
    return isShown;
  } catch (error) {
    Log.error('EducationCarousel', `${carouselId} can't be read: ${describeError(error)}`);
    return false;
  }
}

/** No while nothing has been read yet. */
export function isKnownToShow(carouselId: string): boolean {
  return known.get(carouselId) ?? false;
}

/**
 * Whether it has never been dismissed. Call it ahead of time, and the carousel is there in the
 * page's first draw. A storage that fails means no, and is asked again the next time.
 */
export async function shouldShowEducationCarousel(carouselId: string): Promise<boolean> {
  const isShown = known.get(carouselId);
  if (isShown !== undefined) return isShown;

  const reading =
    runningReads.get(carouselId) ?? read(carouselId).finally(() => runningReads.delete(carouselId));
  runningReads.set(carouselId, reading);
  return reading;
}

export async function markEducationCarouselAsDismissed(carouselId: string): Promise<void> {
  await RivuzePersistentStorage.setItem(KEY_PREFIX + carouselId, 'DismissedEducationCard');
  known.set(carouselId, false);
  metrics.recordCounter(carouselId, 'Dismiss', 1);
}

/** Every carousel shows again when its page is next opened. */
export async function resetEducationCarouselDismissStates(): Promise<void> {
  const keys = await RivuzePersistentStorage.getAllKeys();
  await RivuzePersistentStorage.multiRemove(keys.filter((key) => key.startsWith(KEY_PREFIX)));
  known.clear();
}
