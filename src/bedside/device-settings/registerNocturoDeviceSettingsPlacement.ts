import { isNocturoDevice } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { deviceInformationStore } from '#connectivity/devices';
import { fillDeviceSlot, NavigationWidget } from '#settings/framework';

async function nocturoDeviceSettingsPlacementCallback(name: string) {
  const device = (await deviceInformationStore.getDevices()).find(isNocturoDevice);
  if (!device) return [];

  const key = `${device.namespace}-${device.identifier}`;
  return [
    NavigationWidget.createPlacement({
      key,
      name,
      iconName: 'RosselSettings',
      navigateTo: 'NocturoSettingsStarterPage',
      testID: `nav-widget-${key}`,
    }),
  ];
}

/** Adds a link to the device's settings to the main settings page. */
export function registerNocturoDeviceSettingsPlacement(): void {
  const name = bedsideLocalization.getString('two_word_device_name_device_3');
  fillDeviceSlot('SettingsMain', 'OrvelSettingsNocturoWidget', {
    placementProviderName: 'nocturoPlacementProvider',
    strategy: {
      type: 'callback',
      callback: () => nocturoDeviceSettingsPlacementCallback(name),
    },
  });
}
