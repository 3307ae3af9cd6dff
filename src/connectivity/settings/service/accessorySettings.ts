import { fromUint8Array, toUint8Array } from 'js-base64';

import { Connectivity, type Accessory, type WriteOptions } from '#native';
import { ONE_SECOND_MS, timeout } from '#platform/utilities';

import {
  InvalidAccessorySettingException,
  isSettingOf,
  type AccessorySetting,
  type KnownFeature,
} from '../records/AccessorySetting';
import { parseAllDeviceSettings } from '../records/parseSettings';
import { serializeSettingData } from '../records/serializeSettingData';
import { qmtrRecorder } from './qmtrRecorder';

const ANSWER_LIMIT_MS = 10 * ONE_SECOND_MS;

/**
 * Reads a setting from the band. Undefined if the band doesn't have it. Rejects when the band is
 * away or doesn't answer.
 */
export const retrieveAccessorySetting = qmtrRecorder.decorateAsync('retrieveAccessorySetting')(
  async <Feature extends KnownFeature>(
    accessory: Accessory,
    feature: Feature,
  ): Promise<AccessorySetting<Feature> | undefined> => {
    const record = await timeout(
      Connectivity.getAccessorySetting(accessory, feature),
      ANSWER_LIMIT_MS,
    );
    if (!record) return undefined;

    const [setting] = parseAllDeviceSettings(toUint8Array(record));
    if (setting && isSettingOf(feature, setting)) return setting;
    throw new InvalidAccessorySettingException(`The answer holds nothing of feature ${feature}.`);
  },
);

/**
 * Writes a setting to the band. Resolves when the band has accepted it. The band then reports it
 * like any other change.
 */
export const updateAccessorySetting = qmtrRecorder.decorateAsync('updateAccessorySetting')(async (
  setting: AccessorySetting,
  accessory: Accessory,
  options: WriteOptions = {},
) => {
  const record = fromUint8Array(serializeSettingData(setting));
  await timeout(Connectivity.setAccessorySetting(accessory, record, options), ANSWER_LIMIT_MS);
});
