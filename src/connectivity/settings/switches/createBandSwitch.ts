import type { Accessory } from '#native';
import { OptionalBoolean } from '#native/band-settings';
import { describeError, ensureDone } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { log } from '../log';
import {
  createSettingMetadata,
  type AccessorySetting,
  type KnownFeature,
  type SettingDataByFeature,
} from '../records/AccessorySetting';
import { DeviceSettingsDataClassDecoders } from '../records/DeviceSettingsDataClassDecoders';
import { retrieveAccessorySetting, updateAccessorySetting } from '../service/accessorySettings';
import type { SettingListener } from '../service/currentSetting';
import { followSetting } from '../service/followSetting';
import { getString, type StringKey } from '../strings';

interface SwitchDefinition<Feature extends KnownFeature> {
  feature: Feature;
  read: (data: SettingDataByFeature[Feature]) => OptionalBoolean | null | undefined;
  write: (position: OptionalBoolean) => SettingDataByFeature[Feature];
  failureText: StringKey;
}

/**
 * Creates a switch for a setting that is on or off. If the band doesn't have the setting, it's off.
 */
export function createBandSwitch<Feature extends KnownFeature>({
  feature,
  read,
  write,
  failureText,
}: SwitchDefinition<Feature>) {
  type Setting = AccessorySetting<Feature> | null | undefined;

  function isEnabled(setting: Setting): boolean {
    return !!setting && read(setting.settingData) === OptionalBoolean.BOOLEAN_TRUE;
  }

  function reportFailure(reason: string) {
    log.warn(`The switch of feature ${feature} wasn't saved: ${reason}`);
    toastApi.showToast({
      toastID: failureText,
      toastCategory: 'settings',
      toastType: 'error',
      text: getString(failureText),
    });
  }

  /** Writes the opposite value to the band. Never rejects, as it shows failures itself. */
  async function toggle(current: Setting, accessory: Accessory | null | undefined): Promise<void> {
    if (!accessory) return reportFailure('No band is paired.');

    const { dataClass } = DeviceSettingsDataClassDecoders[feature];
    const turnsOn = !isEnabled(current);
    const position = turnsOn ? OptionalBoolean.BOOLEAN_TRUE : OptionalBoolean.BOOLEAN_FALSE;
    const wanted = new dataClass(createSettingMetadata(), write(position));
    try {
      await ensureDone(
        updateAccessorySetting(wanted, accessory),
        async () => isEnabled(await retrieveAccessorySetting(accessory, feature)) === turnsOn,
      );
    } catch (error) {
      reportFailure(describeError(error));
    }
  }

  /**
   * Follows the setting, as `followSetting` does. It doesn't wait for the band, which may be away
   * for long.
   */
  async function initializeHandler(onSetting: SettingListener<Feature>): Promise<() => void> {
    return followSetting(feature, onSetting);
  }

  return { isEnabled, toggle, initializeHandler };
}
