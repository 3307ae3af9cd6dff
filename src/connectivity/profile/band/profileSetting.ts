import type { Accessory } from '#connectivity/accessory';
import {
  createSettingMetadata,
  DeviceLocationV1,
  GenderV1,
  updateAccessorySetting,
  UserProfileSetting,
  type IUserProfileV1,
} from '#connectivity/settings';
import { Sex, translateGenderToSex } from '#platform/health-data';

import { readMeasurement, type UserProfile } from '../UserProfile';

const GENDERS = { [Sex.Female]: GenderV1.GENDER_FEMALE, [Sex.Male]: GenderV1.GENDER_MALE };

const WRISTS = {
  Left: DeviceLocationV1.DEVICE_LOCATION_LEFT_WRIST,
  Right: DeviceLocationV1.DEVICE_LOCATION_RIGHT_WRIST,
};

const wrap = (value: number | null | undefined) => (value ? { value } : undefined);

/** What the profile lacks is left out, so that the band keeps its own value of that. */
export function toSettingData(
  profile: UserProfile,
  restingHeartRate?: number | null,
): IUserProfileV1 {
  const sex = translateGenderToSex(profile.gender);
  return {
    heightMeters: wrap(readMeasurement(profile, 'height')),
    weightKilograms: wrap(readMeasurement(profile, 'weight')),
    birthYear: wrap(profile.birthYear),
    restingHeartRateBeatsPerMinute: wrap(restingHeartRate && Math.round(restingHeartRate)),
    deviceLocation: profile.deviceLocation ? WRISTS[profile.deviceLocation] : undefined,
    gender: sex ? GENDERS[sex] : undefined,
  };
}

export function isEmpty(settingData: IUserProfileV1): boolean {
  return Object.values(settingData).every((field) => field === undefined);
}

export function writeProfileSetting(accessory: Accessory, settingData: IUserProfileV1) {
  return updateAccessorySetting(
    new UserProfileSetting(createSettingMetadata(), settingData),
    accessory,
  );
}
