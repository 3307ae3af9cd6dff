import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';

/** What the landing page points out until the person has seen it. */
const SEEN = {
  clinicalValidation: createPersonRecord('vbcClinicalValidationSeen', v.boolean()),
  bodyFatRanges: createPersonRecord('vbcBodyFatRangesSeen', v.boolean()),
};

export const markAsSeen = (content: keyof typeof SEEN): Promise<void> => SEEN[content].write(true);

async function readSeen(): Promise<Record<keyof typeof SEEN, boolean>> {
  const [clinicalValidation, bodyFatRanges] = await Promise.all([
    SEEN.clinicalValidation.read(),
    SEEN.bodyFatRanges.read(),
  ]);
  return { clinicalValidation: clinicalValidation === true, bodyFatRanges: bodyFatRanges === true };
}

/** Gives what the person has seen. Undefined until it's known. */
export const useSeenContent = () => useAsyncLoader(readSeen).value;
