/**
 * The value for `useNativeDriver`. In browsers it has to be false, as they'd warn and stop every
 * loop.
 */
export const hasNativeAnimationDriver: boolean = true;
