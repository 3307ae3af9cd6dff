import {
  DeviceSettingsUnreadError,
  Endpoint,
  operationsOf,
  type AlarmsRegistration,
  type DeviceSettingsFailures,
} from '#bedside/alarms';
import {
  ACCESSIBILITY_CAPABILITY,
  isAccessibilitySupported,
  isALSAdjustmentSupported,
  isNocturoDevice,
  SETTING_KEY_MAP,
  settingsMetrics,
  TAG,
} from '#bedside/device';
import { deviceInformationStore, type DeviceRecord } from '#connectivity/devices';
import type { DeviceDetails } from '#native';
import { createLogger, describeError, executeWithTimeout, monotonicNow } from '#platform/utilities';

import { settingsOfDevice, type KnownSettings } from '../values/settingsOfDevice';

const log = createLogger(TAG);
const { recordCounter, recordDuration } = settingsMetrics;

export interface BedsideDevice extends DeviceRecord {
  /** The device's details, by its id in the account. Undefined while they can't be read. */
  details?: DeviceDetails & {
    isAudioAccessibilitySelectionAvailable: boolean;
    isALSAdjustmentSupported: boolean;
  };
}

const CLOCK_SETTINGS = [
  'ADJUST_BRIGHTNESS',
  'DISPLAY_POWER',
  'ADAPTIVE_BRIGHTNESS',
  'CLOCK_TIME_FORMAT',
] as const;

export const isClockKnown = (values: KnownSettings['values']): boolean =>
  CLOCK_SETTINGS.every((key) => values[SETTING_KEY_MAP[key]] !== undefined);

function reportClockSettings(values: KnownSettings['values']): void {
  const missing = CLOCK_SETTINGS.filter((key) => values[SETTING_KEY_MAP[key]] === undefined);
  for (const key of CLOCK_SETTINGS) {
    const isThere = !missing.includes(key);
    recordCounter('OrvelSettingsFetch', `${key}_Fetch_SuccessRate`, isThere ? 1 : 0);
  }
  if (missing.length === 0) return log.info('All clock settings have values');

  const names = missing.map((key) => SETTING_KEY_MAP[key]).join(',');
  log.info(`${missing.length} clock setting(s) values were not found - ${names}`);
}

async function measured(
  metric: 'DeviceInfoFetch' | 'OrvelSettingsFetch' | 'WakeLightsAPI',
  operation: () => Promise<void>,
): Promise<void> {
  const start = monotonicNow();
  let isSuccessful = false;
  try {
    await operation();
    isSuccessful = true;
  } finally {
    recordDuration(metric, 'Latency', monotonicNow() - start);
    recordCounter(metric, 'SuccessRate', isSuccessful ? 1 : 0);
  }
}

/** The account's first bedside device, if there is one. Rejects when the devices can't be read. */
export async function findDevice(): Promise<DeviceRecord | undefined> {
  const device = (await deviceInformationStore.getDevices()).find(isNocturoDevice);
  if (!device) log.error('No device found');
  if (!device || device.capabilities.length > 0) return device;

  // The device's capabilities aren't known yet.
  try {
    const devices = await executeWithTimeout(() => deviceInformationStore.refreshAndGetDevices());
    return devices.find(isNocturoDevice);
  } catch (error) {
    log.warn(`Exception thrown while trying to refresh devices: ${describeError(error)}`);
    return device;
  }
}

async function withDetails(device: DeviceRecord): Promise<Required<BedsideDevice>> {
  const details = await executeWithTimeout(() => deviceInformationStore.getDeviceDetails(device));
  const { deviceSoftwareVersion: version } = details;
  return {
    ...device,
    details: {
      ...details,
      isAudioAccessibilitySelectionAvailable:
        isAccessibilitySupported(version) && device.capabilities.includes(ACCESSIBILITY_CAPABILITY),
      isALSAdjustmentSupported: isALSAdjustmentSupported(version),
    },
  };
}

const loadSettings = (deviceAccountId: string) =>
  measured('OrvelSettingsFetch', async () => {
    const settings = settingsOfDevice(deviceAccountId);
    await settings.load();
    reportClockSettings(settings.known.value.values);
  });

/**
 * Whether the settings of the lights couldn't be read. Others don't matter here: a device may have
 * lost its time zone, for example.
 */
export const areLightsUnread = (unread: DeviceSettingsFailures): boolean =>
  !!(unread.alarmVolume ?? unread.sunsetLightConfiguration ?? unread.wakeLightConfiguration);

const loadLights = (registration: AlarmsRegistration, device: DeviceRecord) =>
  measured('WakeLightsAPI', async () => {
    log.info('Getting wakelight alarm settings and sunset settings for user');
    try {
      await operationsOf(registration).getDeviceSettingsThunk(Endpoint.of(device));
    } catch (error) {
      if (!(error instanceof DeviceSettingsUnreadError) || areLightsUnread(error.unread))
        throw error;
    }
    log.info('Successfully fetched alarm and wakelight settings for user');
  });

/**
 * Loads all data that the settings show of a device, and reports its details as soon as they are
 * known. If something can't be read, this rejects after the rest is there.
 */
export const loadDevice = (
  registration: AlarmsRegistration,
  device: DeviceRecord,
  onDetails: (device: BedsideDevice) => void,
): Promise<void> =>
  measured('DeviceInfoFetch', async () => {
    async function loadOwnSettings() {
      const detailed = await withDetails(device);
      onDetails(detailed);
      await loadSettings(detailed.details.deviceAccountId);
    }

    const parts = await Promise.allSettled([loadOwnSettings(), loadLights(registration, device)]);
    const failure = parts.find((part) => part.status === 'rejected');
    if (failure) {
      recordCounter('DeviceInfoFetch', 'Exception', 1);
      throw failure.reason;
    }
    log.info('Initialisation of settings completed');
  });

/**
 * Loads the devices again, because there may be a new firmware or another capability. That adds or
 * removes rows, so it takes effect when the page is opened next.
 */
export async function refreshDevices(): Promise<void> {
  try {
    log.info('Calling refreshAndGetDevices');
    await deviceInformationStore.refreshAndGetDevices();
  } catch (error) {
    log.error(`Got an error while calling refreshAndGetDevices: ${describeError(error)}`);
  }
}
