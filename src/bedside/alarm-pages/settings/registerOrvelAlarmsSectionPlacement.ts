import { Endpoint, getAlarmEnabledDeviceIdentifiers } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import {
  BridgeBehavior,
  fillDeviceSlot,
  navigateBehavior,
  NavigationWidgetV2,
} from '#settings/framework';
import { IcoAlarmsSettings } from '#ui/icons';

async function orvelAlarmsSectionPlacementCallback() {
  const device = await getAlarmEnabledDeviceIdentifiers();
  if (!device) return [];

  return [
    NavigationWidgetV2.createPlacement({
      key: 'settings_alarms',
      name: alarmLocalization.getString('sleep_settings_item_alarms_name'),
      icon: BridgeBehavior.createPayload.RivuzeSvg(IcoAlarmsSettings),
      onPress: navigateBehavior('AlarmsHomePage', { endpoint: Endpoint.of(device) }),
    }),
  ];
}

/** Adds a link to the alarms to the main settings page. */
export function registerOrvelAlarmsSectionPlacement(): void {
  fillDeviceSlot('SettingsMain', 'OrvelAlarmsSection', {
    placementProviderName: 'orvelAlarmsPlacementProvider',
    strategy: { type: 'callback', callback: orvelAlarmsSectionPlacementCallback },
  });
}
