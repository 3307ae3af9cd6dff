import { AccessorySettingHeaderV1 } from '#native/band-settings';

import {
  InvalidAccessorySettingException,
  type AccessorySetting,
  type KnownFeature,
} from './AccessorySetting';
import { DeviceSettingsDataClassDecoders } from './DeviceSettingsDataClassDecoders';

/** The setting's whole record: header, then payload. */
export function serializeSettingData<Feature extends KnownFeature>({
  feature,
  metadata,
  settingData,
}: AccessorySetting<Feature>): Uint8Array {
  const { encode, verify } = DeviceSettingsDataClassDecoders[feature];
  const header = { metadata, feature };

  // The encoder would turn a wrong value into some number, and the band would take it.
  const fault = AccessorySettingHeaderV1.verify(header) ?? verify(settingData);
  if (fault) throw new InvalidAccessorySettingException(fault);

  return encode(settingData, AccessorySettingHeaderV1.encodeDelimited(header)).finish();
}
