import { BuildInfo, monotonicNow } from '#platform/utilities';

/** Milliseconds. A simulator's clock for measuring stands while its computer sleeps. */
export const perfNow = (): number => (BuildInfo.isSimulator() ? Date.now() : monotonicNow());
