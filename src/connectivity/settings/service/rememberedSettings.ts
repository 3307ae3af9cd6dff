// The last known settings of the paired band, for a start while it's disconnected.

import { fromUint8Array, toUint8Array } from 'js-base64';
import * as v from 'valibot';

import type { Accessory } from '#native';
import {
  createSerialQueue,
  describeError,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from '../log';
import { isSettingOf, type AccessorySetting, type KnownFeature } from '../records/AccessorySetting';
import { parseAllDeviceSettings } from '../records/parseSettings';
import { serializeSettingData } from '../records/serializeSettingData';

const KEY = 'StoredAccessorySettings';

/** The band's own records, by feature. Null for a setting that the band doesn't have. */
const Remembered = v.object({
  identifier: v.string(),
  records: v.record(v.string(), v.nullable(v.string())),
});

/**
 * Both reads and writes of the stored entry take their turn here, because rememberSetting reads
 * all records and then writes them back whole. Two calls at once could start from the same
 * records, and the later write would then drop the feature that the other had added.
 */
const inTurn = createSerialQueue();

const logFailure = (error: unknown) =>
  log.warn(`The band's settings can't be kept: ${describeError(error)}`);

/**
 * Records of another band count as none, so the first write for a new band replaces the old band's
 * entry.
 */
async function readRecords({ identifier }: Accessory) {
  const remembered = await readStoredJson(KEY, Remembered);
  return remembered?.identifier === identifier ? remembered.records : {};
}

export function rememberSetting<Feature extends KnownFeature>(
  band: Accessory,
  feature: Feature,
  setting: AccessorySetting<Feature> | undefined,
): void {
  inTurn(async () => {
    const record = setting ? fromUint8Array(serializeSettingData(setting)) : null;
    const records = await readRecords(band);
    // A repeated value costs no write. A feature without a record gives undefined, which differs
    // from null, so the news that the band lacks a setting is stored too.
    if (records[feature] === record) return;

    const { identifier } = band;
    const remembered = { identifier, records: { ...records, [feature]: record } };
    await RivuzePersistentStorage.setItem(KEY, JSON.stringify(remembered));
  }).catch(logFailure);
}

/** The last known setting. Null if nothing is known. */
export async function recallSetting<Feature extends KnownFeature>(
  band: Accessory,
  feature: Feature,
): Promise<{ setting: AccessorySetting<Feature> | undefined } | null> {
  const record = (await inTurn(() => readRecords(band)))[feature];
  if (record === undefined) return null;
  if (record === null) return { setting: undefined };

  // A record that yields no setting of this feature counts as unknown, not as missing on the band.
  const [setting] = parseAllDeviceSettings(toUint8Array(record));
  return setting && isSettingOf(feature, setting) ? { setting } : null;
}

/**
 * The removal waits its turn behind writes that were asked for earlier, so none of those can bring
 * the entry back.
 */
export function forgetSettings(): void {
  inTurn(() => RivuzePersistentStorage.removeItem(KEY)).catch(logFailure);
}
