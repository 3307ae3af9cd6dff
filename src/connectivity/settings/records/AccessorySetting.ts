import {
  SettingFeatureV1,
  SettingMetadataV1,
  type IClockDisplayV1,
  type IHapticsV1,
  type IMusicControlsV1,
  type IPhoneCallsV1,
  type ISensorDataCaptureV1,
  type ITextMessagesV1,
  type ITimeZoneV1,
  type IUserProfileV1,
} from '#native/band-settings';
import { createCustomError } from '#platform/utilities';

/** Thrown when a setting, or its bytes, can't be used. */
export const InvalidAccessorySettingException = createCustomError(
  'InvalidAccessorySettingException',
);

export interface SettingDataByFeature {
  [SettingFeatureV1.USER_PROFILE_V1]: IUserProfileV1;
  [SettingFeatureV1.HAPTICS_V1]: IHapticsV1;
  [SettingFeatureV1.TIME_ZONE_V1]: ITimeZoneV1;
  [SettingFeatureV1.PHONE_CALLS_V1]: IPhoneCallsV1;
  [SettingFeatureV1.TEXT_MESSAGES_V1]: ITextMessagesV1;
  [SettingFeatureV1.MUSIC_CONTROLS_V1]: IMusicControlsV1;
  [SettingFeatureV1.CLOCK_DISPLAY_V1]: IClockDisplayV1;
  [SettingFeatureV1.SENSOR_DATA_CAPTURE_V1]: ISensorDataCaptureV1;
}

/** The features whose payload is known here. Newer bands may have more. */
export type KnownFeature = keyof SettingDataByFeature;

export interface AccessorySetting<Feature extends KnownFeature = KnownFeature> {
  readonly feature: Feature;
  readonly metadata: SettingMetadataV1;
  readonly settingData: SettingDataByFeature[Feature];
}

export type SettingClass<Feature extends KnownFeature> = new (
  metadata: SettingMetadataV1,
  settingData: SettingDataByFeature[Feature],
) => AccessorySetting<Feature>;

function defineSetting<Feature extends KnownFeature>(feature: Feature): SettingClass<Feature> {
  return class {
    readonly feature = feature;
    readonly metadata;
    readonly settingData;

    constructor(metadata: SettingMetadataV1, settingData: SettingDataByFeature[Feature]) {
      this.metadata = metadata;
      this.settingData = settingData;
    }
  };
}

export const UserProfileSetting = defineSetting(SettingFeatureV1.USER_PROFILE_V1);
export const HapticsSetting = defineSetting(SettingFeatureV1.HAPTICS_V1);
export const TimeZoneSetting = defineSetting(SettingFeatureV1.TIME_ZONE_V1);
export const PhoneCallsSetting = defineSetting(SettingFeatureV1.PHONE_CALLS_V1);
export const TextMessagesSetting = defineSetting(SettingFeatureV1.TEXT_MESSAGES_V1);
export const MusicControlsSetting = defineSetting(SettingFeatureV1.MUSIC_CONTROLS_V1);
export const ClockDisplaySetting = defineSetting(SettingFeatureV1.CLOCK_DISPLAY_V1);
export const SensorDataCaptureSetting = defineSetting(SettingFeatureV1.SENSOR_DATA_CAPTURE_V1);

export type UserProfileSetting = InstanceType<typeof UserProfileSetting>;
export type HapticsSetting = InstanceType<typeof HapticsSetting>;
export type PhoneCallsSetting = InstanceType<typeof PhoneCallsSetting>;
export type TextMessagesSetting = InstanceType<typeof TextMessagesSetting>;
export type MusicControlsSetting = InstanceType<typeof MusicControlsSetting>;

function getSettingFeatureOfSettingData(setting: AccessorySetting): KnownFeature {
  return setting.feature;
}

export function isSettingOf<Feature extends KnownFeature>(
  feature: Feature,
  setting: AccessorySetting,
): setting is AccessorySetting<Feature> {
  return getSettingFeatureOfSettingData(setting) === feature;
}

const HALF = 2 ** 32;

/** Creates the metadata of a setting that is changed now. */
export function createSettingMetadata(): SettingMetadataV1 {
  const now = Date.now();
  return SettingMetadataV1.create({
    lastUpdateTime: {
      millisecondsSinceEpochLow: now % HALF,
      millisecondsSinceEpochHigh: Math.floor(now / HALF),
    },
    dataVersion: 1,
  });
}
