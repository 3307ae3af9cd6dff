import { rivuzeLifecycleManager, subscribeToLifecycle } from './rivuzeLifecycleManager';
import { whenIdle } from './whenIdle';

const hasChosenScreen = () =>
  !['initial', 'appMounted'].includes(rivuzeLifecycleManager.getCurrentState());

/** The first idle moment in sign-in, onboarding or home: for the rest of a domain's start. */
export function afterFirstScreen(): Promise<void> {
  return new Promise((resolve) => {
    const stopListening = subscribeToLifecycle(check);

    function check() {
      if (!hasChosenScreen()) return;
      stopListening();
      resolve(whenIdle());
    }
    check();
  });
}
