import type { StoreNocturoSettingsAction } from '#settings/framework';

export { registerContributions } from './registerContributions';

/** Stores the change of one of the bedside device's notification toggles. */
export function storeNocturoSettings(_action: StoreNocturoSettingsAction): Promise<void> {
  // Not built yet.
  return Promise.resolve();
}
