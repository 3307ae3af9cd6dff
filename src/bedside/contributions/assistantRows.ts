import { Endpoint, getAlarmEnabledDeviceIdentifiers, smartLightsApi } from '#bedside/alarms';
import { SAYRA_DEEP_LINKS, TAG } from '#bedside/device';
import { IconLightBrightness, IconSmartAlarm, IconSunsetLight } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { createPersonMemory } from '#platform/authentication';
import { buildSettings, createLogger, describeError } from '#platform/utilities';
import {
  BridgeBehavior,
  ConstantValueBehavior,
  CustomCallbackBehavior,
  NavigationWidgetV2,
  refreshDeviceSlots,
} from '#settings/framework';
import type { Picture } from '#ui/icons';

const log = createLogger(TAG);

type Subject = 'smart_alarms' | 'routines' | 'smart_light';

/** The place of the part within the light's endpoint id by which the voice assistant knows it. */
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

/** The lights' ids by serial number, as far as they were requested in this run. */
const lightIds = createPersonMemory(() => new Map<string, string>());

/** Loads the light's id. The rows don't wait for it, but are drawn again. */
async function learnLightId({ deviceSerialNumber }: Endpoint): Promise<void> {
  const known = lightIds.get();
  try {
    const id = await smartLightsApi.getEndpointId(deviceSerialNumber);
    if (!id) return;
    known.set(deviceSerialNumber, id);
    refreshDeviceSlots();
  } catch (error) {
    log.warn(`The light's id is unknown: ${describeError(error)}`);
  }
}

/**
 * The address of the light's page. While the light's id isn't known, it's the assistant's list of
 * lights.
 */
function getSmartLightAddress(endpoint: Endpoint): string {
  const id = lightIds.get().get(endpoint.deviceSerialNumber);
  if (!id) void learnLightId(endpoint);
  const light = encodeURIComponent(id?.split('.')[ID_PART] ?? '');
  return `${buildSettings.get('sayraSmartLightAddress')}${light}`;
}

/** Links to what the voice assistant can do with the device. */
export async function sayraDeepLinksPlacementCallback() {
  const device = await getAlarmEnabledDeviceIdentifiers();
  if (!device) return [];

  return [
    createRow('smart_alarms', IconSmartAlarm, SAYRA_DEEP_LINKS.SMART_ALARMS),
    createRow('routines', IconSunsetLight, SAYRA_DEEP_LINKS.ROUTINES),
    createRow('smart_light', IconLightBrightness, getSmartLightAddress(Endpoint.of(device))),
  ];
}
