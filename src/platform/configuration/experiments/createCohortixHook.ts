import { useEffect, useState } from 'react';

import { subscribeToPersonChange } from '#platform/authentication';

import { askForScreen } from '../askForScreen';

/**
 * Makes a hook of a yes-or-no check. It gives `initial` until the check has answered, and starts
 * over when the person changes.
 */
export function createCohortixHook(check: () => Promise<boolean>, initial = false): () => boolean {
  return function useCohortixCheck() {
    const [answer, setAnswer] = useState(initial);

    useEffect(() => {
      let dropAnswer = askForScreen(check, setAnswer);
      const unsubscribe = subscribeToPersonChange(() => {
        dropAnswer();
        setAnswer(initial);
        dropAnswer = askForScreen(check, setAnswer);
      });
      return () => {
        unsubscribe();
        dropAnswer();
      };
    }, []);

    return answer;
  };
}
