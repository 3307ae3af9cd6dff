import { useEffect, useReducer } from 'react';

import { describeError, Log, RivuzePersistentStorage } from '#platform/utilities';

import {
  changesToOrvelPromptActionCreators,
  changesToOrvelPromptReducer,
  type ChangePromptState,
} from './changesToOrvelPromptReducer';

const changesToOrvelPromptLogTag = 'ChangesToOrvelPrompt';
const changesToOrvelPromptStorageKey = 'ChangesToOrvelPrompt:hasBeenPrompted';

const { initializeAction, promptChangesToUserAction, dismissPromptAction } =
  changesToOrvelPromptActionCreators;

const NOT_READ: ChangePromptState = {
  initializationIsComplete: false,
  hasBeenPrompted: false,
  promptIsVisible: false,
};

function logFailure(error: unknown): void {
  Log.error(changesToOrvelPromptLogTag, `The storage has failed: ${describeError(error)}`);
}

/**
 * Decides whether to show a screen that announces changes to the product: until it was dismissed
 * once. There is no such screen yet.
 */
export function useChangesToOrvelPrompt() {
  const [state, send] = useReducer(changesToOrvelPromptReducer, NOT_READ);

  useEffect(() => {
    RivuzePersistentStorage.getItem(changesToOrvelPromptStorageKey).then((stored) => {
      const hasBeenPrompted = stored === 'true';
      send(initializeAction(hasBeenPrompted));
      if (!hasBeenPrompted) send(promptChangesToUserAction);
    }, logFailure);
  }, []);

  function dismiss() {
    send(dismissPromptAction);
    RivuzePersistentStorage.setItem(changesToOrvelPromptStorageKey, 'true').catch(logFailure);
  }

  return { isVisible: state.promptIsVisible, dismiss };
}
