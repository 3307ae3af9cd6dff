import { isUserInCorsaPool, isUserInOrovalPool } from '#camera-workouts/base';
import { getAiwState } from '#camera-workouts/slice';

/** Only who has said yes is filmed, and only where nothing forbids it. */
export async function shouldRecordAndIngestVideoClips(): Promise<boolean> {
  if (!getAiwState().generalState.isVideoIngestionEnabled) return false;
  const [isRestricted, isAllowed] = await Promise.all([isUserInCorsaPool(), isUserInOrovalPool()]);
  return isAllowed && !isRestricted;
}
