import { useEffect, useState } from 'react';

import { askForPerson } from '../askForScreen';

/**
 * Creates a hook from a check. It answers `initial` until the check has finished, and starts again
 * when the person changes.
 */
export function createCohortixHook(check: () => Promise<boolean>, initial = false): () => boolean {
  return function useCohortixCheck() {
    const [answer, setAnswer] = useState(initial);

    useEffect(() => askForPerson(check, initial, setAnswer), []);

    return answer;
  };
}
