import { rivuzeLifecycleManager, subscribeToLifecycle } from './rivuzeLifecycleManager';
import { until } from './until';
import { whenIdle } from './whenIdle';

const hasChosenScreen = () =>
  !['initial', 'appMounted'].includes(rivuzeLifecycleManager.getCurrentState());

/**
 * Waits for the first idle moment in sign-in, onboarding or home. Use it for the rest of a domain's
 * start.
 */
export async function afterFirstScreen(): Promise<void> {
  await until(hasChosenScreen, subscribeToLifecycle);
  await whenIdle();
}
