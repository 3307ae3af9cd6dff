import { DateTime } from 'luxon';

import { computeResult, type UserMetadata } from '../bodyScan/computeResult';
import { putRecords, recordsOf, type NewRecord, type StoredRecord } from './recordStore';
import { profileOf } from './slices/profile';

export const SCAN = 'VbcRecord';
export const MANUAL_ENTRY = 'VbcManualWeightEntry';
const SCAN_TYPE = 'VisualBodyComposition';

const assetDescriptors = ['front', 'left', 'back', 'right', 'textureMap', 'vertices'] as const;

/** A body scan. The fields of its kind are stored beside these, as they are. */
interface NewBodyScan extends Pick<NewRecord, 'dataSource' | 'startTime' | 'endTime'> {
  __typename: typeof SCAN | typeof MANUAL_ENTRY;
  vbcSessionId: string;
  userMetadata: UserMetadata | null;
  [field: string]: unknown;
}

/** Scans by the camera and weights that were entered by hand. */
export const bodyScansOf = (personId: string) => recordsOf(personId, SCAN_TYPE);

export const findBodyScan = (personId: string, sessionId: string) =>
  bodyScansOf(personId).find(({ vbcSessionId }) => vbcSessionId === sessionId);

/** Stores a scan and answers it as stored. A scan with a known session id stays as it was. */
export function putBodyScan(personId: string, scan: NewBodyScan): StoredRecord | undefined {
  const known = findBodyScan(personId, scan.vbcSessionId);
  return known ?? putRecords(personId, [{ ...scan, type: SCAN_TYPE, key: scan.vbcSessionId }])[0];
}

function buildOf(personId: string): UserMetadata {
  const { sex, birthYear } = profileOf(personId) ?? {};
  const latest = (type: string, usual: number) =>
    Number(recordsOf(personId, type).at(-1)?.amount ?? usual);
  return {
    sex: sex === 'Male' ? 'Male' : 'Female',
    ageInYears: DateTime.now().year - (birthYear ?? 1990),
    heightMeters: latest('Height', 1.7),
    weightKg: latest('Weight', 65),
  };
}

/**
 * A history, as if the person had scanned for long: one a month up to the latest, which is a month ago
 * unless it's given. Of each ten, counted from the latest as 0, number 2 is a weight by hand, 4 lacks
 * its measurements, 6 its source, 8 its files, and 9 what can't be missing: that one can't be read.
 */
export function addBodyScans(
  personId: string,
  count: number,
  latest = DateTime.now().minus({ days: 30 }).toISO(),
): void {
  const build = buildOf(personId);
  for (let place = 0; place < count; place += 1) {
    const time =
      DateTime.fromISO(latest)
        .minus({ days: 30 * place })
        .toUTC()
        .toISO() ?? latest;
    const vbcSessionId = `scan/${time.slice(0, 10)}`;
    const userMetadata = { ...build, weightKg: build.weightKg + 0.3 * place };
    const lacks = (digit: number) => place % 10 === digit;
    const { bodyFat, ...figures } = computeResult(userMetadata, { personId, place });
    const shared = {
      vbcSessionId,
      dataSource: lacks(6)
        ? { type: '', identifier: '' }
        : { type: 'Rivuze', identifier: 'Rivuze' },
      startTime: time,
      endTime: time,
      userMetadata: lacks(9) ? null : userMetadata,
    };
    const { bmi } = figures.circumferenceData;
    if (lacks(2)) {
      putBodyScan(personId, { __typename: MANUAL_ENTRY, ...shared, bmi });
      continue;
    }
    putBodyScan(personId, {
      __typename: SCAN,
      ...shared,
      ...bodyFat,
      ...(lacks(4) ? {} : figures),
      assets: lacks(8)
        ? null
        : assetDescriptors.map((descriptor) => ({
            assetId: `${vbcSessionId}-${descriptor}`,
            descriptor,
          })),
    });
  }
}
