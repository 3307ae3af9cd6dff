import type { Accessory } from '#native';

import type { AccessorySetting, KnownFeature } from '../records/AccessorySetting';
import { retrieveAccessorySetting } from './accessorySettings';
import { addDeviceSettingUpdateEventHandler } from './updateEvents';

/** Called with a setting, or with undefined if the band doesn't have it. */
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

/** Follows a feature's changes on this band alone. Resolves to a function that ends it. */
export function registerEventHandler<Feature extends KnownFeature>(
  accessory: Accessory | null | undefined,
  feature: Feature,
  onSetting: (setting: AccessorySetting<Feature>) => void,
): Promise<() => void> {
  return addDeviceSettingUpdateEventHandler(feature, ({ accessoryIdentifier, setting }) => {
    if (accessory?.identifier === accessoryIdentifier) onSetting(setting);
  });
}
