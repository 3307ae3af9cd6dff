export const hasNativeAnimationDriver = false;
