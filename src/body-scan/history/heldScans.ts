import { OrderedMap } from 'immutable';

import { getState, useStoreSelector } from '#core/store';
import { createLogger } from '#platform/utilities';

import type { VbcScan } from '../store';

const log = createLogger('VbcScanStore');

/** Scans by their session ids. */
export type VbcScans = OrderedMap<string, VbcScan>;

const NONE: VbcScans = OrderedMap();

/** The scans that the phone knows so far. */
export const getVbcScans = (): VbcScans => getState().vbcDomain?.vbcScans ?? NONE;

export const useVbcScans = (): VbcScans =>
  useStoreSelector(({ vbcDomain }) => vbcDomain?.vbcScans ?? NONE);

export const isManualWeightRecord = ({ recordType }: VbcScan): boolean =>
  recordType === 'VbcManualWeightEntryRecord';

const newestOf = (scans: VbcScans) => scans.maxBy(({ scanStartTime }) => scanStartTime.toMillis());

/** The session id of the latest record, by the camera or by hand. */
export const findNewest = (scans: VbcScans): string | undefined => newestOf(scans)?.sessionId;

export const findNewestWithVbf = (scans: VbcScans): VbcScan | undefined =>
  newestOf(scans.filter(({ vbf }) => vbf !== undefined));

/** Logs scans that lack something for their pages. */
export function verifyVbcScans(scans: VbcScans): void {
  const incomplete = scans.filter(
    (scan) => !isManualWeightRecord(scan) && (!scan.circumferenceData || scan.assets.isEmpty()),
  );
  if (incomplete.isEmpty()) return;
  log.warn(`Scans without measurements or files: ${incomplete.size} of ${scans.size}`);
}
