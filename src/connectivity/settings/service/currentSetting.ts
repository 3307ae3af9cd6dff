import type { Accessory } from '#native';

import type { AccessorySetting, KnownFeature } from '../records/AccessorySetting';
import { retrieveAccessorySetting } from './accessorySettings';
import { addDeviceSettingUpdateEventHandler } from './updateEvents';

/** Gets nothing for a setting that the band doesn't have. */
export type SettingListener<Feature extends KnownFeature> = (
  setting: AccessorySetting<Feature> | undefined,
) => void;

export async function initializeCurrentSettingState<Feature extends KnownFeature>(
  accessory: Accessory,
  feature: Feature,
  onSetting: SettingListener<Feature>,
): Promise<void> {
  onSetting(await retrieveAccessorySetting(accessory, feature));
}

/** Hears of the feature's changes on this band alone. Resolves to the function that ends that. */
export function registerEventHandler<Feature extends KnownFeature>(
  accessory: Accessory | null | undefined,
  feature: Feature,
  onSetting: (setting: AccessorySetting<Feature>) => void,
): Promise<() => void> {
  return addDeviceSettingUpdateEventHandler(feature, ({ accessoryIdentifier, setting }) => {
    if (accessory?.identifier === accessoryIdentifier) onSetting(setting);
  });
}
