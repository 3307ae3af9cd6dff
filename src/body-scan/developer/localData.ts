import { removePersonRecords } from '#platform/authentication';

import { fetchMostRecentScans } from '../history';
import { personHistory } from '../history/personHistory';
import { deletePlaces } from '../history/places';

/**
 * Deletes the current person's files on this phone. Their scans stay in the cloud, and are read
 * again.
 */
export async function deleteLocalAssets(): Promise<void> {
  await deletePlaces();
  // The scans in memory say which files are there, so they have to go too.
  personHistory.clear();
  await fetchMostRecentScans();
}

/** Records on the phone: the person's choices, and what they have seen. */
const RECORDS = ['isMeasurementVisible', 'isImageVisible', 'twirlDisclaimer', 'vbc', 'VBC'];

/**
 * Deletes everything on this phone, including the choices of what to show and what the person has
 * seen.
 */
export async function deleteAllLocalData(): Promise<void> {
  await Promise.all(RECORDS.map(removePersonRecords));
  await deleteLocalAssets();
}
