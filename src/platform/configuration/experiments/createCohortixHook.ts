import { useEffect, useState } from 'react';

import { askForPerson } from '../askForScreen';

/**
 * Makes a hook of a yes-or-no check. It gives `initial` until the check has answered, and starts
 * over when the person changes.
 */
export function createCohortixHook(check: () => Promise<boolean>, initial = false): () => boolean {
  return function useCohortixCheck() {
    const [answer, setAnswer] = useState(initial);

    useEffect(() => askForPerson(check, initial, setAnswer), []);

    return answer;
  };
}
