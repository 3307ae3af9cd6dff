import { registerManifests } from '#core/manifest';
import { followPhoneTimeZone } from '#native';

import { allManifestsList, initializeRivuzeStore } from './registry';

/** What has to stand before the root component is first drawn. */
export function initializeApp(): void {
  followPhoneTimeZone();
  registerManifests(allManifestsList);
  initializeRivuzeStore();
}
