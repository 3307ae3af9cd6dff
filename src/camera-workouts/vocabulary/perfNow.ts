import { BuildInfo, monotonicNow } from '#platform/utilities';

/**
 * The time in milliseconds. A simulator uses the normal clock, as the other one stops while the
 * computer sleeps.
 */
export const perfNow = (): number => (BuildInfo.isSimulator() ? Date.now() : monotonicNow());
