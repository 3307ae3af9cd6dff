export { hasNativeAnimationDriver } from './hasNativeAnimationDriver';
export { SpinningView } from './SpinningView';
