export { afterFirstFigures, noteFirstFigures } from './afterFirstFigures';
export { afterFirstScreen } from './afterFirstScreen';
export { hasBeenSeen, useHasBeenSeen, whenSeen } from './firstLook';
export type { LifecycleState } from './lifecycleTransitions';
export {
  followDays,
  initializeLifecycleManager,
  rivuzeLifecycleManager,
  startAppLifecycle,
  subscribeToLifecycle,
} from './rivuzeLifecycleManager';
export { useLifecycle } from './useLifecycle';
export { whenIdle } from './whenIdle';
