import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError, RivuzePersistentStorage } from '#platform/utilities';

import { SEEN_KEYS } from './seenKeys';

const log = createLogger('VBC_HISTORY_PAGE');

/** If nobody can tell, nothing is pointed out. */
async function isSeen(key: string): Promise<boolean> {
  try {
    return (await RivuzePersistentStorage.getItem(key)) !== null;
  } catch (error) {
    log.warn(`${key} can't be read: ${describeError(error)}`);
    return true;
  }
}

const checkSeenClinical = () => isSeen(SEEN_KEYS.clinicalValidation);
const checkSeenWhatsNewModalBF = () => isSeen(SEEN_KEYS.bodyFatRanges);

export async function markAsSeen(content: keyof typeof SEEN_KEYS): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(SEEN_KEYS[content], 'true');
  } catch (error) {
    log.warn(`${content} will be pointed out again: ${describeError(error)}`);
  }
}

async function readSeen(): Promise<Record<keyof typeof SEEN_KEYS, boolean>> {
  const [clinicalValidation, bodyFatRanges] = await Promise.all([
    checkSeenClinical(),
    checkSeenWhatsNewModalBF(),
  ]);
  return { clinicalValidation, bodyFatRanges };
}

/** Undefined until it's known. */
export const useSeenContent = () => useAsyncLoader(readSeen).value;
