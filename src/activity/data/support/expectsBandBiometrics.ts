import { getStoredAccessory } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';

/** Whether a band is stored on this phone. Without one, people only add workouts by hand. */
export function useExpectsBandBiometrics(): boolean {
  return useStoreSelector((state) => Boolean(state.common?.accessory.accessory));
}

/**
 * Whether a band is stored on this phone. This reads the storage, as the store doesn't know the
 * band right after a start. An unreadable record counts as a band: an empty row is better than a
 * missing one.
 */
export function expectsBandBiometricsAsync(): Promise<boolean> {
  return getStoredAccessory().then(Boolean, () => true);
}
