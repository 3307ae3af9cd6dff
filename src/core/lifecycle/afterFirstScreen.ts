import { rivuzeLifecycleManager, subscribeToLifecycle } from './rivuzeLifecycleManager';

/** An application that never comes to rest still finishes its start. */
const LONGEST_WAIT_FOR_REST_MS = 500;

const hasChosenScreen = () =>
  !['initial', 'appMounted'].includes(rivuzeLifecycleManager.getCurrentState());

function whenIdle(done: () => void): void {
  // Not every browser has it.
  if (typeof requestIdleCallback !== 'function') setTimeout(done);
  else requestIdleCallback(() => done(), { timeout: LONGEST_WAIT_FOR_REST_MS });
}

/** The first idle moment in sign-in, onboarding or home: for the rest of a domain's start. */
export function afterFirstScreen(): Promise<void> {
  return new Promise((resolve) => {
    const stopListening = subscribeToLifecycle(check);

    function check() {
      if (!hasChosenScreen()) return;
      stopListening();
      whenIdle(resolve);
    }
    check();
  });
}
