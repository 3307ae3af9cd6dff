import { FeatureDiscovery, firstWithdrawal } from '#feature-discovery';
import { getFtueStatus } from '#nutrition/client';

/** Invites people without a menu around the new year, with a notification. */
export async function offerFirstMenu(): Promise<void> {
  // A notification that is planned earlier would be withdrawn with the others.
  await firstWithdrawal;
  if (!(await getFtueStatus())) await FeatureDiscovery.scheduleNewYearNewYouNotification();
}
