import { expect, test } from 'vitest';

import { OptionalBoolean, SettingFeatureV1, SettingMetadataV1 } from '#native/band-settings';

import {
  ClockDisplaySetting,
  HapticsSetting,
  MusicControlsSetting,
  PhoneCallsSetting,
  SensorDataCaptureSetting,
  TextMessagesSetting,
  TimeZoneSetting,
  UserProfileSetting,
} from './AccessorySetting';
import { parseAllDeviceSettings, parseDeviceSetting } from './parseSettings';
import { serializeSettingData } from './serializeSettingData';

const fromHex = (hex: string) =>
  Uint8Array.from(hex.match(/\w\w/g) ?? [], (byte) => parseInt(byte, 16));

const ON = OptionalBoolean.BOOLEAN_TRUE;
const HAPTICS = '0d 0a 09 0a 05 08 ac 02 10 01 10 01 10 02 02 08 02';
const CALLS = '02 10 04 02 08 01';

const metadata = SettingMetadataV1.create({
  lastUpdateTime: { millisecondsSinceEpochLow: 300, millisecondsSinceEpochHigh: 1 },
  dataVersion: 1,
});

test('a setting is written as its header and its payload', () => {
  const setting = new HapticsSetting(metadata, { touchFeedbackEnabled: ON });
  expect(Array.from(serializeSettingData(setting))).toEqual(Array.from(fromHex(HAPTICS)));
});

test.each([
  new UserProfileSetting(metadata, { birthYear: { value: 1991 } }),
  new HapticsSetting(metadata, { touchFeedbackEnabled: ON }),
  new TimeZoneSetting(metadata, { timeZoneRuleV1: { specifierString: 'UTC0' } }),
  new PhoneCallsSetting(metadata, { phoneCallsEnabled: ON }),
  new TextMessagesSetting(metadata, { textMessagesEnabled: ON }),
  new MusicControlsSetting(metadata, { musicControlsEnabled: ON }),
  new ClockDisplaySetting(metadata, { gatewayHourClock: 2 }),
  new SensorDataCaptureSetting(metadata, { enableSensorDataCaptureMode: ON }),
])('feature $feature is read back as it was written', (setting) => {
  const settings = parseAllDeviceSettings(serializeSettingData(setting));
  expect(settings).toEqual([setting]);
  expect(settings[0]).toBeInstanceOf(setting.constructor);
});

test.each([
  ['nothing', '', []],
  ['features 9 and 0 between others', `${HAPTICS} 02 10 09 02 08 05 00 01 ff ${CALLS}`, [2, 4]],
  ['a last header without payload', `${CALLS} 02 10 02`, [4]],
])('a blob of %s', (_, hex, features) => {
  expect(parseAllDeviceSettings(fromHex(hex)).map(({ feature }) => feature)).toEqual(features);
});

test.each(['02 10 02 05 08 02', '02 10 09 05 08 02', '09 10 02'])(
  'the wrong length in %s fails the whole blob',
  (hex) => {
    expect(() => parseAllDeviceSettings(fromHex(`${CALLS} ${hex}`))).toThrow(RangeError);
  },
);

test('a header without metadata gives no time and version 0', () => {
  const [setting] = parseAllDeviceSettings(fromHex(CALLS));
  expect(setting?.metadata.lastUpdateTime).toBeNull();
  expect(setting?.metadata.dataVersion).toBe(0);
});

test('a single payload gets the metadata that is given', () => {
  const { HAPTICS_V1, UNKNOWN } = SettingFeatureV1;
  expect(parseDeviceSetting(fromHex('02 08 02'), HAPTICS_V1, metadata)?.metadata).toBe(metadata);
  expect(parseDeviceSetting(fromHex('02 08 02'), UNKNOWN, metadata)).toBeNull();
  expect(parseDeviceSetting(fromHex(''), HAPTICS_V1, metadata)).toBeNull();
});

test('a value that the encoder would bend is refused', () => {
  const setting = new UserProfileSetting(metadata, { birthYear: { value: NaN } });
  expect(() => serializeSettingData(setting)).toThrow('birthYear.value: integer expected');
});
