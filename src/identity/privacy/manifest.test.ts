import { expect, test } from 'vitest';

import { commonManifestStore, getState, initializeStatumFromManifests } from '#core/store';
import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { privacyManifest } from './manifest';
import { privacyActions } from './requests/privacyActions';

test("the next person doesn't find the settings of the one before", async () => {
  simulatedPhone.reset({ onboarded: true });
  initializeStatumFromManifests({ common: commonManifestStore, privacyDomain: privacyManifest });
  privacyManifest.initialize();
  await privacyActions.createOrUpdatePrivacySettings('optInForSayra', true);
  expect(getState().privacyDomain?.privacySettings?.content?.optInForSayra).toBe(true);

  await Authentication.clearCurrentPersonId();
  expect(getState().privacyDomain?.privacySettings).toBeUndefined();
});
