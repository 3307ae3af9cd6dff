import { getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { OrvelBandDeviceType, OrvelVistelDeviceType } from '#connectivity/devices';
import { getDeviceName } from '#settings/devices';
import {
  fillDeviceSlot,
  NavigationWidget,
  SettingSectionItemWidget,
  SettingsManager,
} from '#settings/framework';

import { calling } from './calling';
import { getString } from './strings';

async function bandRow(namespace: string, iconName: string) {
  if ((await getStoredAccessoryDeviceInformation())?.deviceType !== namespace) return [];

  const name = getDeviceName({ namespace, identifier: '' });
  return [
    NavigationWidget.createPlacement({ key: 'band', name, iconName, navigateTo: 'DevicePage' }),
  ];
}

async function placeholderRow() {
  if (await getStoredAccessoryDeviceInformation()) return [];

  const name = getString('settings_no_band');
  return [SettingSectionItemWidget.createPlacement({ key: 'no_band', name })];
}

/** Registers the rows that represent the band when the page shows no cards. */
function registerOrvelAccessorySettingsPlacements() {
  const rowsBySlot = {
    OrvelSettingsQzvWidget: () => bandRow(OrvelVistelDeviceType, 'QzvSettings'),
    OrvelSettingsRosselWidget: () => bandRow(OrvelBandDeviceType, 'RosselSettings'),
    OrvelSettingsDevicePlaceholderWidget: placeholderRow,
  };
  for (const [slotName, rows] of Object.entries(rowsBySlot)) {
    fillDeviceSlot('SettingsMain', slotName, calling('orvelAccessoryPlacementProvider', rows));
  }
}

async function accountRows() {
  const { isWobEnabledInAppSettings } = await import('#fitness-plan');
  if (!(await isWobEnabledInAppSettings())) return [];

  return [
    NavigationWidget.createPlacement({
      key: 'settings_wellness_objectives',
      name: getString('settings_content_preferences'),
      description: getString('settings_content_preferences_subtitle'),
      navigateTo: 'WobQuestOobeSettingsPage',
      iconName: 'IcoWellnessObjectivesSettings',
    }),
  ];
}

export function registerSettingsMainPlacements(): void {
  registerOrvelAccessorySettingsPlacements();
  SettingsManager.getInstance().registerPlacement(
    'SettingsMain',
    'AccountSection',
    calling('accountPlacementProvider', accountRows),
  );
}
