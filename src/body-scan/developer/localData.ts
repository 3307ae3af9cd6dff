import { fetchMostRecentScans } from '../history';
import { personHistory } from '../history/personHistory';
import { deletePlaces } from '../history/places';
import { forgetBodyScan } from '../start/forgetBodyScan';

/** The current person's files. What the cloud has of their scans stays, and is asked for anew. */
export async function deleteLocalAssets(): Promise<void> {
  await deletePlaces();
  // Its scans say which files are there.
  personHistory.clear();
  await fetchMostRecentScans();
}

/** With the choices of what to show, and what the person has seen. */
export async function deleteAllLocalData(): Promise<void> {
  await forgetBodyScan();
  await deleteLocalAssets();
}
