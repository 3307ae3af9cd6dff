import { FeatureDiscovery } from '#feature-discovery';
import { getFtueStatus } from '#nutrition/client';

/** Around the new year, a notice invites whoever has no menu yet. */
export async function offerFirstMenu(): Promise<void> {
  if (!(await getFtueStatus())) await FeatureDiscovery.scheduleNewYearNewYouNotification();
}
