import { beforeEach, expect, test } from 'vitest';

import { commonManifestStore, getState, initializeStatumFromManifests } from '#core/store';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { privacyManifest } from '../manifest';
import { privacyActions } from './privacyActions';

const { createOrUpdatePrivacySettings, getPrivacySettings } = privacyActions;
const { steps } = simulatedPhone;

const WRITE = 'CreateOrUpdatePrivacySettings';

function loseAnswer() {
  const stop = steps.stopAfter(WRITE);
  void stop.reached.then(stop.fail);
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  initializeStatumFromManifests({ common: commonManifestStore, privacyDomain: privacyManifest });
});

test.each([
  ['a load', getPrivacySettings],
  ['a change', () => createOrUpdatePrivacySettings('optInForSayra', false)],
])("the next person hears nothing of %s that wasn't theirs", async (_, request) => {
  simulatedHealthData.setPrivacySettings('person-theo', { optInForSayra: true });
  const stop = steps.stopAfter('GetPrivacySettings');
  const mayas = request().catch((error: unknown) => error);
  await stop.reached;
  await Authentication.setCurrentPersonId('person-theo');
  await getPrivacySettings();
  stop.goOn();

  expect(await mayas).toBeInstanceOf(PersonChangedError);
  expect(getState().privacyDomain?.privacySettings).toMatchObject({
    status: 'SUCCESS',
    content: { optInForSayra: true },
  });
  expect(toastApi.get().toast).toEqual([]);
});

test.each([
  ['is refused once', () => steps.refuse(WRITE, 1)],
  ['loses its answer', loseAnswer],
])('a choice is stored although its request %s', async (_, prepare) => {
  steps.refuse('GetPrivacySettings', 1);
  prepare();

  await createOrUpdatePrivacySettings('optInForSayra', true);
  expect(simulatedHealthData.privacySettingsOf('person-maya')?.optInForSayra).toBe(true);
  expect(getState().privacyDomain?.privacySettings?.content?.optInForSayra).toBe(true);
  expect(toastApi.get().toast).toEqual([]);
});
