import { getState } from '#core/store';

import { matchBand } from '../data/profile';
import { toneDataChanged } from '../data/summaries';

export async function afterSync(): Promise<void> {
  // Another attempt for a band that has refused since it connected, or was only then paired.
  if (!getState().verrinDomain?.accessory.deviceAudioCaptureIntended) void matchBand();
  await toneDataChanged('sync');
}
