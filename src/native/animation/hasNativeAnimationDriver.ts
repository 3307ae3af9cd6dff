/** What to pass as `useNativeDriver`. A browser that is asked for one warns, and ends every loop. */
export const hasNativeAnimationDriver: boolean = true;
