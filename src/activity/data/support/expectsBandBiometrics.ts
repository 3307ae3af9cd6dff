import { getStoredAccessory } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';

/** Whether a band is stored on this phone. Without one, a person only adds workouts. */
export function useExpectsBandBiometrics(): boolean {
  return useStoreSelector((state) => Boolean(state.common?.accessory.accessory));
}

/**
 * It asks the storage, since right after a start the store doesn't know the band yet. A record that
 * can't be read counts as a band: an empty row is better than a missing one.
 */
export function expectsBandBiometricsAsync(): Promise<boolean> {
  return getStoredAccessory().then(Boolean, () => true);
}
