import { getState } from '#core/store';

import { settleUnfinishedDeletion } from '../data/keeping';
import { matchBand } from '../data/profile';
import { toneDataChanged } from '../data/summaries';

export async function afterSync(): Promise<void> {
  // This is another attempt for a band that has refused since it connected, or was only paired
  // afterwards.
  if (!getState().verrinDomain?.accessory.deviceAudioCaptureIntended) void matchBand();
  // A deletion that the service hasn't answered needs another check, because no event would follow.
  void settleUnfinishedDeletion();
  await toneDataChanged('sync');
}
