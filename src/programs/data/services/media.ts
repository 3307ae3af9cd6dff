import type { ActivitySessionDetailPage } from '#programs/base';

import { getActivitySessionDetailPageInternal } from './catalog';

/** Not built yet: looks up the pictures that the slice has no address for, and adds them to it. */
export async function updateMediaAssets(
  _callerId: string,
  _assetIds: readonly string[],
): Promise<void> {}

/** What a session's page shows of its workout. Not built yet: the pictures' addresses. */
export function getActivitySessionDetailPage(
  contentId: string,
): Promise<ActivitySessionDetailPage> {
  return getActivitySessionDetailPageInternal('activitySessionPage', contentId);
}
