/*
 * Holds the state of a form for a band's user profile and moves it both ways. The profile is
 * pulled once when the component mounts, edits are merged into that copy, and sending writes the
 * whole copy back with the typed heart rate on top. Until a pull has succeeded there is no copy,
 * so edits do nothing and sending only shows an alert.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import type { Accessory } from '#connectivity/accessory';
import {
  createSettingMetadata,
  retrieveAccessorySetting,
  SettingFeatureV1,
  updateAccessorySetting,
  UserProfileSetting,
  type IUserProfileV1,
} from '#connectivity/settings';

import { attempt, showAlert } from '../parts/alerts';

const NO_BAND = 'Accessory is not defined';

/** Reads the heart rate from its field. If that is empty, the band keeps its value. */
function readRestingHeartRate(typed: string | undefined): IUserProfileV1 {
  const text = typed?.trim();
  if (!text) return {};
  // Two or three digits without a leading zero pass, so 10 to 999: "72" becomes 72, while "7",
  // "072" and "72.5" throw. The error reaches the user through the alert that `send` shows.
  if (!/^[1-9]\d{1,2}$/.test(text)) throw new RangeError(`"${text}" is no heart rate.`);
  return { restingHeartRateBeatsPerMinute: { value: Number(text) } };
}

/** Edits the band's user profile: it's read once, changed here, and sent back. */
export function useProfileEditor(accessory: Accessory | undefined) {
  const [userProfile, setUserProfile] = useState<IUserProfileV1>();
  const [typedHeartRate, typeHeartRate] = useState<string>();
  const [deliverOnReconnect, setDeliverOnReconnect] = useState(false);

  const pull = useEffectEvent(async () => {
    if (!accessory) return showAlert(NO_BAND);

    showAlert('Pulling');
    const setting = await retrieveAccessorySetting(accessory, SettingFeatureV1.USER_PROFILE_V1);
    if (!setting) return showAlert('Pulled an undefined user setting. Page will not work');

    setUserProfile(setting.settingData);
    showAlert(`Pulled accessory setting successfully ${accessory.name ?? accessory.identifier}`);
  });
  useEffect(() => void attempt(null, () => pull()), []);

  async function push() {
    if (!accessory) return showAlert(NO_BAND);
    if (!userProfile) return showAlert('No user setting was pulled, so there is none to update');

    // The typed heart rate is spread last, so it wins over the pulled one. An empty field spreads
    // nothing.
    const data = { ...userProfile, ...readRestingHeartRate(typedHeartRate) };
    const setting = new UserProfileSetting(createSettingMetadata(), data);
    await updateAccessorySetting(setting, accessory, { deliverOnReconnect });
    showAlert(deliverOnReconnect ? 'Setting accepted for delivery' : 'Setting updated');
  }

  return {
    userProfile,
    // The merge is shallow: a given field replaces the known one as a whole.
    edit: (fields: IUserProfileV1) => setUserProfile((known) => known && { ...known, ...fields }),
    typedHeartRate,
    typeHeartRate,
    deliverOnReconnect,
    setDeliverOnReconnect,
    send: () => void attempt('Error while updating settings:', push),
  };
}
