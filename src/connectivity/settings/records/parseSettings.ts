import protobuf, { type Reader } from 'protobufjs/minimal';

import { AccessorySettingHeaderV1, SettingMetadataV1 } from '#native/band-settings';

import type { AccessorySetting, KnownFeature } from './AccessorySetting';
import { DeviceSettingsDataClassDecoders, isKnownFeature } from './DeviceSettingsDataClassDecoders';

function toReader(input: Uint8Array | Reader): Reader {
  return input instanceof protobuf.Reader ? input : new protobuf.Reader(input);
}

function decodeSetting<Feature extends KnownFeature>(
  reader: Reader,
  feature: Feature,
  metadata: SettingMetadataV1,
): AccessorySetting<Feature> {
  const { decode, dataClass } = DeviceSettingsDataClassDecoders[feature];
  return new dataClass(metadata, decode(reader));
}

/**
 * Reads a payload, which stands after its length. Null if there is none, or its feature is unknown.
 */
export function parseDeviceSetting(
  input: Uint8Array | Reader,
  feature: number,
  metadata: SettingMetadataV1,
): AccessorySetting | null {
  const reader = toReader(input);
  if (reader.pos >= reader.len) return null;
  if (isKnownFeature(feature)) return decodeSetting(reader, feature, metadata);

  reader.skip(reader.uint32());
  return null;
}

/**
 * Reads the known settings from a sequence of records. Throws a `RangeError` when a length exceeds
 * the input.
 */
export function parseAllDeviceSettings(input: Uint8Array | Reader): AccessorySetting[] {
  const reader = toReader(input);
  const settings: AccessorySetting[] = [];
  while (reader.pos < reader.len) {
    const { feature, metadata } = AccessorySettingHeaderV1.decodeDelimited(reader);
    const setting = parseDeviceSetting(reader, feature, SettingMetadataV1.create(metadata ?? {}));
    if (setting) settings.push(setting);
  }
  return settings;
}
