import { removePersonRecords } from '#platform/authentication';

import { fetchMostRecentScans } from '../history';
import { personHistory } from '../history/personHistory';
import { deletePlaces } from '../history/places';
import { removeVisibilitySettings } from '../results/body/visibilitySettings';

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

/** Records on the phone: what it remembers of the scans, and what the person has seen. */
const RECORDS = ['bodyScan', 'twirlDisclaimer', 'vbc', 'VBC'];

/**
 * Deletes everything on this phone, including the choices of what to show and what the person has
 * seen. Only weights that are still to be sent stay.
 */
export async function deleteAllLocalData(): Promise<void> {
  await Promise.all([...RECORDS.map(removePersonRecords), removeVisibilitySettings()]);
  await deleteLocalAssets();
}
