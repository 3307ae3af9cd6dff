import { Endpoint, getAlarmEnabledDeviceIdentifiers, smartLightsApi } from '#bedside/alarms';
import { SAYRA_DEEP_LINKS } from '#bedside/device';
import { IconLightBrightness, IconSmartAlarm, IconSunsetLight } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { buildSettings } from '#platform/utilities';
import {
  BridgeBehavior,
  ConstantValueBehavior,
  CustomCallbackBehavior,
  NavigationWidgetV2,
} from '#settings/framework';
import type { Picture } from '#ui/icons';

type Subject = 'smart_alarms' | 'routines' | 'smart_light';

/** The part of the light's endpoint id that the voice assistant knows it by. */
const ID_PART = 3;

function createRow(subject: Subject, icon: Picture, address: string) {
  const openURL = CustomCallbackBehavior.createPayload('RivuzeSettingsShell', 'openURL');
  return NavigationWidgetV2.createPlacement({
    key: `sayra_${subject}`,
    name: bedsideLocalization.getString(`sayra_${subject}_link_title`),
    description: bedsideLocalization.getString(`sayra_${subject}_link_description`),
    icon: BridgeBehavior.createPayload.RivuzeSvg(icon),
    onPress: openURL.take(ConstantValueBehavior.createPayload.tuple(address)),
  });
}

/** A light that isn't registered yet opens the assistant's list of lights. */
async function getSmartLightAddress(endpoint: Endpoint): Promise<string> {
  const id = await smartLightsApi.getEndpointId(endpoint.deviceSerialNumber);
  const light = encodeURIComponent(id?.split('.')[ID_PART] ?? '');
  return `${buildSettings.get('sayraSmartLightAddress')}${light}`;
}

/** What the voice assistant can do with the device. */
export async function sayraDeepLinksPlacementCallback() {
  const device = await getAlarmEnabledDeviceIdentifiers();
  if (!device) return [];

  const smartLight = await getSmartLightAddress(Endpoint.of(device));
  return [
    createRow('smart_alarms', IconSmartAlarm, SAYRA_DEEP_LINKS.SMART_ALARMS),
    createRow('routines', IconSunsetLight, SAYRA_DEEP_LINKS.ROUTINES),
    createRow('smart_light', IconLightBrightness, smartLight),
  ];
}
