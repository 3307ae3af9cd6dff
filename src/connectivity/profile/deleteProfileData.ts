import { ProfileSyncState } from './band/ProfileSyncState';
import { measurementOutbox } from './service/measurements';

/** For a deletion of all data: what still waits would otherwise bring some of it back. */
export async function deleteProfileData(): Promise<void> {
  await measurementOutbox.stop();
  try {
    await measurementOutbox.clear();
    await ProfileSyncState.clearSyncState();
  } finally {
    measurementOutbox.resume();
  }
}
