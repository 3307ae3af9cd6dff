export type { LifecycleState } from './lifecycleTransitions';
export {
  initializeLifecycleManager,
  rivuzeLifecycleManager,
  startAppLifecycle,
} from './rivuzeLifecycleManager';
export { useLifecycle } from './useLifecycle';
