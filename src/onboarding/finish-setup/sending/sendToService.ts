import { setTELVOProfileFeatures, transformToUserProfile } from '#connectivity/profile';

import { readEnteredProfile } from './readEnteredProfile';

/** Adds what was entered in this run. Nobody's own values give way to what a page began with. */
export async function sendToService(): Promise<void> {
  const { entered } = await readEnteredProfile();
  if (Object.keys(entered).length > 0) {
    await setTELVOProfileFeatures(transformToUserProfile(entered));
  }
}
