/*
 * Reads and writes the single settings of a bedside device, addressed either by device type and
 * serial number or by account id. Both forms are first resolved to a serial number, after which
 * the same handlers serve them. A table of schemas decides which names exist and which values each
 * may take. Writes are refused while the device is offline, whereas reads still answer from the
 * stored record.
 */
import { IANAZone } from 'luxon';
import * as v from 'valibot';

import {
  changeBedside,
  isBedsideOnline,
  readBedside,
  setBedsideTimeZone,
  type BedsideDevice,
  type DeviceSettingValues,
} from '#simulator/people';

import { json, Refusal } from '../../serving/answers';
import { readBody } from '../../serving/readBody';
import type { Route, Service } from '../../serving/Service';
import { findDevice, requireAccountDevices } from './accountDevices';

type DeviceSettingName = keyof DeviceSettingValues;

const HOST = 'bedside-settings.simulated.test';
/** The brightness that the light sensor chooses for a bedroom. */
const ADAPTED_BRIGHTNESS = 35;

const Percent = v.pipe(v.number(), v.minValue(0), v.maxValue(100));
const OnOrOff = v.picklist(['ON', 'OFF']);
const Enablement = v.picklist(['ENABLED', 'DISABLED']);

/**
 * Does two jobs: its keys are the names that the service knows, and its schemas check the values.
 * The type at the end makes the compiler demand a fitting schema for each name in
 * DeviceSettingValues.
 */
const VALUES = {
  'System.timeZone': v.pipe(v.string(), v.check(IANAZone.isValidZone)),
  'Alerts.volume': Percent,
  'Alerts.Alarms.SleepTracking.defaultEnablement': Enablement,
  'Accessibility.Captions.SayraCaptions.enablement': Enablement,
  'Sayra.Display.Brightness.brightness': Percent,
  'Sayra.Display.Brightness.Adaptive.adaptiveBrightness': OnOrOff,
  'Sayra.Display.Power.displayPower': OnOrOff,
  'Sayra.DataFormat.Time.timeFormat': v.picklist(['12_HOURS', '24_HOURS']),
  'Sayra.Health.Sleep.Tracker.Placement.deviceSideOfBed': v.picklist(['DEFAULT', 'LEFT', 'RIGHT']),
} satisfies { [Name in DeviceSettingName]: v.GenericSchema<unknown, DeviceSettingValues[Name]> };

function refuse(responseErrorType: 'DEVICE_UNREACHABLE' | 'BAD_REQUEST', status = 400): never {
  throw new Refusal(status, `The settings service refuses: ${responseErrorType}.`, {
    responseErrorType,
  });
}

/** Each device has one record. Both kinds of address lead to it. */
function requireSerialNumber(request: Request, parameters: Record<string, string>): string {
  // The v2 paths carry these two parameters and the v1 paths carry neither, so their presence
  // tells the kinds of address apart.
  const { resourceType, deviceAccountId } = parameters;
  const found = deviceAccountId
    ? requireAccountDevices(request).find((one) => one.deviceAccountId === deviceAccountId)
    : findDevice(request, parameters);
  // Without a resource type the path is a v1 path and counts as "devices". Any other type is
  // refused like an unknown device, and so is an account device without a bedside record.
  const isKnown =
    found && readBedside(found.identifier) && (resourceType ?? 'devices') === 'devices';
  return isKnown ? found.identifier : refuse('BAD_REQUEST', 404);
}

const isName = (name = ''): name is DeviceSettingName => name in VALUES;
const describe = (value: string | number) => ({ settingValue: { value } });
const settingsOf = (serialNumber: string): BedsideDevice['settings'] =>
  readBedside(serialNumber)?.settings ?? {};

const getSetting: Route = (request, parameters) => {
  const settings = settingsOf(requireSerialNumber(request, parameters));
  const { settingName } = parameters;
  const value = isName(settingName) ? settings[settingName] : undefined;
  // An unknown name and a setting without a value get the same 404. The comparison is with
  // undefined, so a volume of 0 is still returned.
  return value === undefined ? refuse('BAD_REQUEST', 404) : json(describe(value));
};

const updateSetting: Route = async (request, parameters) => {
  // This first check admits any text or number. Whether the value suits the setting can be told
  // only once the name is known: 150 passes here and then fails as an alert volume.
  const body = v.object({ settingValue: v.object({ value: v.union([v.string(), v.number()]) }) });
  const { value } = (await readBody(request, body)).settingValue;
  const serialNumber = requireSerialNumber(request, parameters);
  const { settingName } = parameters;
  // Comes before the online check, so a bad value is reported as such even when the device is
  // unplugged.
  if (!isName(settingName) || !v.is(VALUES[settingName], value)) return refuse('BAD_REQUEST');
  // This status must not be one that callers try again.
  if (!isBedsideOnline()) return refuse('DEVICE_UNREACHABLE', 409);

  // The time zone also has an effect outside the settings, such as on the alarms that are already
  // set. The value is stored among the settings below as well.
  if (settingName === 'System.timeZone') setBedsideTimeZone(serialNumber, String(value));
  // Turning adaptive brightness on overwrites the brightness in the same change: 80 becomes 35.
  // Turning it off leaves the brightness as it is, because spreading false adds nothing.
  changeBedside(serialNumber, ({ settings }) => ({
    settings: {
      ...settings,
      [settingName]: value,
      ...(settingName.endsWith('adaptiveBrightness') &&
        value === 'ON' && { 'Sayra.Display.Brightness.brightness': ADAPTED_BRIGHTNESS }),
    },
  }));
  // Names just the setting that was asked for, even if the brightness has changed with it.
  return json(describe(value));
};

export const bedsideSettings = {
  host: HOST,
  settings: { bedsideSettingsHost: HOST },
  routes: {
    /** @invented */ 'GET /v1/devices/:deviceType/:serialNumber/settings/:settingName': getSetting,
    /** @invented */ 'PUT /v1/devices/:deviceType/:serialNumber/settings/:settingName':
      updateSetting,
    /** @invented */ 'GET /v2/:resourceType/:deviceAccountId/settings/:settingName': getSetting,
    /** @invented */ 'PUT /v2/:resourceType/:deviceAccountId/settings/:settingName': updateSetting,

    /** @invented */ 'GET /v2/:resourceType/:deviceAccountId/settings': (request, parameters) => {
      const settings = settingsOf(requireSerialNumber(request, parameters));
      // The names come as one list separated by commas. Without the parameter the answer is an
      // empty list.
      const names = new URL(request.url).searchParams.get('names')?.split(',') ?? [];
      return json({
        settings: names.filter(isName).flatMap((name) => {
          // Names that are unknown or have no value are left out, where the route for a single
          // setting would refuse.
          const value = settings[name];
          return value === undefined ? [] : [{ name, ...describe(value) }];
        }),
      });
    },
  },
  promises: {
    'PUT /v1/devices/:deviceType/:serialNumber/settings/:settingName': {},
    'PUT /v2/:resourceType/:deviceAccountId/settings/:settingName': {},
    'GET /v2/:resourceType/:deviceAccountId/settings': {
      settings: [{ name: true, settingValue: true }],
    },
  },
} satisfies Service;
