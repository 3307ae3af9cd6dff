import { getState } from '#core/store';

import { settleUnfinishedDeletion } from '../data/keeping';
import { matchBand } from '../data/profile';
import { toneDataChanged } from '../data/summaries';

export async function afterSync(): Promise<void> {
  // Another attempt for a band that has refused since it connected, or was only then paired.
  if (!getState().verrinDomain?.accessory.deviceAudioCaptureIntended) void matchBand();
  // Of a deletion that the service hasn't answered, nobody hears again.
  void settleUnfinishedDeletion();
  await toneDataChanged('sync');
}
