import { expect, test } from 'vitest';

import { OrvelDevice3Type } from '#connectivity/devices';
import { commonManifestStore, getState, initializeStatumFromManifests } from '#core/store';
import { Authentication } from '#platform/authentication';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';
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

test("the survey's cookies don't name the band any more after a sign-out", async () => {
  simulatedPhone.reset({ paired: true });
  const identifier = simulatedPhone.band.serialNumber;
  await setCookies(getSurveyHost(), { namespace: OrvelDevice3Type, identifier });

  await privacyManifest.lifecycleHandler.onLogout();
  expect(simulatedPhone.webCookies.of(getSurveyHost())?.serialNumber).toBe('');
});
