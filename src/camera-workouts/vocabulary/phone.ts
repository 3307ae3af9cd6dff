import { BuildInfo, monotonicNow } from '#platform/utilities';

export const isSimulator = (): boolean => /simulator|x86/i.test(BuildInfo.getDeviceModel() ?? '');

/** Milliseconds. A simulator's clock for measuring stands while its computer sleeps. */
export const perfNow = (): number => (isSimulator() ? Date.now() : monotonicNow());
