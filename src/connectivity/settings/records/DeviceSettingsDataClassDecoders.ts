import type { Reader, Writer } from 'protobufjs/minimal';

import {
  ClockDisplayV1,
  HapticsV1,
  MusicControlsV1,
  PhoneCallsV1,
  SensorDataCaptureV1,
  SettingFeatureV1,
  TextMessagesV1,
  TimeZoneV1,
  UserProfileV1,
} from '#native/band-settings';

import {
  ClockDisplaySetting,
  HapticsSetting,
  MusicControlsSetting,
  PhoneCallsSetting,
  SensorDataCaptureSetting,
  TextMessagesSetting,
  TimeZoneSetting,
  UserProfileSetting,
  type KnownFeature,
  type SettingClass,
  type SettingDataByFeature,
} from './AccessorySetting';

interface Message<Data> {
  decodeDelimited(reader: Reader): Data;
  encodeDelimited(data: Data, writer: Writer): Writer;
  verify(data: object): string | null;
}

/** Reads and writes one feature's payload, which stands after its length. */
interface PayloadCodec<Feature extends KnownFeature> {
  decode: (reader: Reader) => SettingDataByFeature[Feature];
  encode: (data: SettingDataByFeature[Feature], writer: Writer) => Writer;
  /** Returns what is wrong with the data, or null. */
  verify: (data: SettingDataByFeature[Feature]) => string | null;
  dataClass: SettingClass<Feature>;
}

function codecOf<Feature extends KnownFeature>(
  dataClass: SettingClass<Feature>,
  message: Message<SettingDataByFeature[Feature]>,
): PayloadCodec<Feature> {
  return {
    decode: (reader) => message.decodeDelimited(reader),
    encode: (data, writer) => message.encodeDelimited(data, writer),
    verify: (data) => message.verify(data),
    dataClass,
  };
}

export const DeviceSettingsDataClassDecoders: { [Feature in KnownFeature]: PayloadCodec<Feature> } =
  {
    [SettingFeatureV1.USER_PROFILE_V1]: codecOf(UserProfileSetting, UserProfileV1),
    [SettingFeatureV1.HAPTICS_V1]: codecOf(HapticsSetting, HapticsV1),
    [SettingFeatureV1.TIME_ZONE_V1]: codecOf(TimeZoneSetting, TimeZoneV1),
    [SettingFeatureV1.PHONE_CALLS_V1]: codecOf(PhoneCallsSetting, PhoneCallsV1),
    [SettingFeatureV1.TEXT_MESSAGES_V1]: codecOf(TextMessagesSetting, TextMessagesV1),
    [SettingFeatureV1.MUSIC_CONTROLS_V1]: codecOf(MusicControlsSetting, MusicControlsV1),
    [SettingFeatureV1.CLOCK_DISPLAY_V1]: codecOf(ClockDisplaySetting, ClockDisplayV1),
    [SettingFeatureV1.SENSOR_DATA_CAPTURE_V1]: codecOf(
      SensorDataCaptureSetting,
      SensorDataCaptureV1,
    ),
  };

export function isKnownFeature(feature: number): feature is KnownFeature {
  return feature in DeviceSettingsDataClassDecoders;
}
