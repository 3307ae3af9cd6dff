import { FeatureDiscovery, firstWithdrawal } from '#feature-discovery';
import { getFtueStatus } from '#nutrition/client';

/** Around the new year, a notice invites whoever has no menu yet. */
export async function offerFirstMenu(): Promise<void> {
  // An earlier one would be withdrawn with the others.
  await firstWithdrawal;
  if (!(await getFtueStatus())) await FeatureDiscovery.scheduleNewYearNewYouNotification();
}
