import { setTELVOProfileFeatures, transformToUserProfile } from '#connectivity/profile';

import { readEnteredProfile } from './readEnteredProfile';

/** Adds what was entered in this run. Nobody's own values give way to what a page began with. */
export async function sendToService(): Promise<void> {
  const { known, entered } = await readEnteredProfile();
  if (Object.keys(entered).length === 0) return;

  // The service replaces the whole profile, but for the two that are measurements.
  const { height: _height, weight: _weight, ...others } = known;
  await setTELVOProfileFeatures(transformToUserProfile({ ...others, ...entered }));
}
