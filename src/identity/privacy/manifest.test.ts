import { expect, test } from 'vitest';

import { OrvelDevice3Type } from '#connectivity/devices';
import { commonManifestStore, getState, initializeStatumFromManifests } from '#core/store';
import { ensureDataDownloadRequested } from '#identity/privacy-common';
import { Authentication } from '#platform/authentication';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { privacyManifest } from './manifest';
import { privacyActions } from './requests/privacyActions';
import { privacyLifecycleHandler } from './start';

test("the next person doesn't find the settings of the one before", async () => {
  simulatedPhone.reset({ onboarded: true });
  initializeStatumFromManifests({ common: commonManifestStore, privacyDomain: privacyManifest });
  privacyManifest.initialize();
  await privacyActions.createOrUpdatePrivacySettings('optInForSayra', true);
  expect(getState().privacyDomain?.privacySettings?.content?.optInForSayra).toBe(true);

  await Authentication.clearCurrentPersonId();
  expect(getState().privacyDomain?.privacySettings).toBeUndefined();
});

test("an answer that comes after a change of person leaves the next one's assistant alone", async () => {
  const { steps, storage } = simulatedPhone;
  simulatedPhone.reset({ onboarded: true });
  initializeStatumFromManifests({ common: commonManifestStore, privacyDomain: privacyManifest });
  addPerson('maya', {
    id: 'person-theo',
    name: 'Theo',
    welvixEnrollmentStatus: 'ENROLLED',
  });
  const answer = steps.stopAfter('GetPrivacySettings');
  const asked = privacyLifecycleHandler.onMainExperience().catch(() => {});
  await answer.reached;
  await Authentication.setCurrentPersonId('person-theo');
  storage.set('sayraOptInStatus', 'true');
  answer.goOn();
  await asked;
  expect(storage.get('sayraOptInStatus')).toBe('true');
});

test("a sign-out deletes the receipt of the person's request for a copy of their data", async () => {
  simulatedPhone.reset({ onboarded: true });
  await ensureDataDownloadRequested();
  expect(simulatedPhone.storage.get('ddsRequestId')).toBeTruthy();

  await privacyManifest.lifecycleHandler.onLogout();
  expect(simulatedPhone.storage.get('ddsRequestId')).toBeNull();
});

test("the survey's cookies don't name the band any more after a sign-out", async () => {
  simulatedPhone.reset({ paired: true });
  const identifier = simulatedPhone.band.serialNumber;
  await setCookies(getSurveyHost(), { namespace: OrvelDevice3Type, identifier });

  await privacyManifest.lifecycleHandler.onLogout();
  expect(simulatedPhone.webCookies.of(getSurveyHost())?.serialNumber).toBe('');
});
