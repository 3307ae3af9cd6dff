// Stores a map of treatments. Failures are logged and counted, and never thrown.

import * as v from 'valibot';

import { homepageDomainMetricRecorder } from '#home/feed';
import { readableItemsOf, RivuzePersistentStorage, toError } from '#platform/utilities';

import { RivuzeHomePageCohortixTreatments, type TreatmentMap } from './CohortixInfo';
import { log } from './log';

/**
 * The stored text is a list of pairs, such as [["Standard",{"treatment":"T1"}]]. The enum accepts
 * the values 'C', 'T1' and 'T2', not the names of the constants.
 */
const StoredPairs = readableItemsOf(
  'stored treatments',
  v.tuple([v.string(), v.object({ treatment: v.enum(RivuzeHomePageCohortixTreatments) })]),
);

const { recordCounter } = homepageDomainMetricRecorder;

export async function readCohortixsFromPersistentCache(key: string): Promise<TreatmentMap> {
  let treatments: TreatmentMap | undefined;
  try {
    const text = await RivuzePersistentStorage.getItem(key);
    // null means that nothing is stored. That is no error, so nothing is logged.
    if (text !== null) {
      treatments = new Map(v.parse(StoredPairs, JSON.parse(text)));
      log.info(`read from cache (item: ${text})`);
    }
  } catch (error) {
    log.error(`Error reading from cache (${toError(error).message})`);
  }

  // Nothing stored and a failed read both count as 0. A map without entries is still truthy, so it
  // counts as 1.
  recordCounter('ReadHomepageDomainCohortixsFromCache', 'Success', treatments ? 1 : 0);
  return treatments ?? new Map();
}

export async function writeCohortixsToPersistentCache(
  key: string,
  treatments: TreatmentMap,
): Promise<void> {
  // JSON.stringify would turn a Map into {}, so it is spread into the pairs that the read expects.
  const text = JSON.stringify([...treatments]);
  try {
    await RivuzePersistentStorage.setItem(key, text);
    log.info(`${key} written to cache (item: ${text})`);
    recordCounter('WriteHomepageDomainCohortixsToCache', 'Success', 1);
  } catch (error) {
    log.error(`Error updating ${key} to cache (${toError(error).message})`);
    // The promise resolves after a failure too; only the log and this 0 tell the two outcomes
    // apart.
    recordCounter('WriteHomepageDomainCohortixsToCache', 'Success', 0);
  }
}

export async function removeCohortixsFromPersistentCache(key: string): Promise<void> {
  try {
    await RivuzePersistentStorage.removeItem(key);
  } catch (error) {
    log.error(`Error removing ${key} from cache (${toError(error).message})`);
  }
}
