import { removePersonRecords } from '#platform/authentication';

import { fetchMostRecentScans } from '../history';
import { personHistory } from '../history/personHistory';
import { deletePlaces } from '../history/places';

/** The current person's files. What the cloud has of their scans stays, and is asked for anew. */
export async function deleteLocalAssets(): Promise<void> {
  await deletePlaces();
  // Its scans say which files are there.
  personHistory.clear();
  await fetchMostRecentScans();
}

/** Of the records that the phone holds: the choices, and what the person has seen. */
const RECORDS = ['isMeasurementVisible', 'isImageVisible', 'twirlDisclaimer', 'vbc', 'VBC'];

/** With the choices of what to show, and what the person has seen. */
export async function deleteAllLocalData(): Promise<void> {
  await Promise.all(RECORDS.map(removePersonRecords));
  await deleteLocalAssets();
}
