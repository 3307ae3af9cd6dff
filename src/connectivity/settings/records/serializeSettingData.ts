import { AccessorySettingHeaderV1 } from '#native/band-settings';

import {
  InvalidAccessorySettingException,
  type AccessorySetting,
  type KnownFeature,
} from './AccessorySetting';
import { DeviceSettingsDataClassDecoders } from './DeviceSettingsDataClassDecoders';

/** The setting's whole record, which is the header and the payload. */
export function serializeSettingData<Feature extends KnownFeature>({
  feature,
  metadata,
  settingData,
}: AccessorySetting<Feature>): Uint8Array {
  const { encode, verify } = DeviceSettingsDataClassDecoders[feature];
  const header = { metadata, feature };

  // The values are checked, as the encoder would turn a wrong one into some number, and the band
  // would accept it.
  const fault = AccessorySettingHeaderV1.verify(header) ?? verify(settingData);
  if (fault) throw new InvalidAccessorySettingException(fault);

  return encode(settingData, AccessorySettingHeaderV1.encodeDelimited(header)).finish();
}
