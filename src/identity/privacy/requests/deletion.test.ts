import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { initializeDataDeletion } from '#core/data-deletion';
import { initializeLifecycleManager } from '#core/lifecycle';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';
import {
  Authentication,
  createPersonRecord,
  installBandDeregistration,
} from '#platform/authentication';
import { createOutbox } from '#platform/outbox';
import { DeletionScope, NetworkDisconnectedError } from '#platform/privacy-client';
import { createUploads } from '#platform/uploads';
import { RivuzePersistentStorage, sleep } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { privacyManifest } from '../manifest';
import { MAYA } from '../privacy.fixtures';
import {
  CloudDeletionException,
  DeleteProfileException,
  DeletionUnderWayException,
} from './errors';
import { privacyActions } from './privacyActions';

const { deleteByScope, deleteProfile } = privacyActions;
const { VBC_SCANS, VBM_SESSIONS, BRASK_SESSIONS, ALL_DATA } = DeletionScope;

const THEO = 'person-theo';

const cloudScopes = () => simulatedHealthData.deletionsOf(MAYA).map((one) => one.deletionScope);

/** The scopes that a domain was told to delete, with the number of cloud deletions at that time. */
let heard: string[];

beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  // An earlier test may have left another person's token.
  await Authentication.invalidateTokenCache();
  initializeStatumFromManifests({ common: commonManifestStore, privacyDomain: privacyManifest });
  dispatch(commonInit());
  initializeLifecycleManager([]);
  installBandDeregistration(async () => {});
  heard = [];
  const hear = (stage: string) => async (scope: string) =>
    heard.push(`${stage} ${scope} ${cloudScopes().length}`);
  initializeDataDeletion([
    {
      name: 'Listener',
      pages: {},
      debugPages: {},
      async onPrepareForAppDataDeletionRequested(scope) {
        await RivuzePersistentStorage.removeItem('upload');
        return hear('prepare')(scope);
      },
      onAppDataDeletionRequested: hear('device'),
    },
  ]);
});

test.each([
  [VBC_SCANS, 'VBC'],
  [VBM_SESSIONS, 'Verrin'],
  [BRASK_SESSIONS, 'Brask'],
  [ALL_DATA, 'All'],
])('%s is prepared, deleted in the cloud, and then on the phone', async (scope, appScope) => {
  await deleteByScope(scope);
  expect(heard).toEqual([`prepare ${appScope} 0`, `device ${appScope} 1`]);
  expect(cloudScopes()).toEqual([scope]);
  expect(getState().privacyDomain?.domainDeletion?.[scope]?.status).toBe('SUCCESS');
});

test('the cloud deletes nothing before the last upload of it has arrived', async () => {
  const upload = createUploads('Brask').send(async () => {
    await sleep(100);
    heard.push(`arrived ${cloudScopes().length}`);
  });
  await deleteByScope(BRASK_SESSIONS);
  await upload;
  expect(heard).toEqual(['prepare Brask 0', 'arrived 0', 'device Brask 1']);
});

test("the phone's data stays when the cloud refuses, and a retry runs all stages", async () => {
  simulatedCloud.service('healthData').refuse(500, 1);
  await expect(deleteByScope(VBM_SESSIONS)).rejects.toBeInstanceOf(CloudDeletionException);
  await deleteByScope(VBM_SESSIONS);
  expect(heard).toEqual(['prepare Verrin 0', 'prepare Verrin 0', 'device Verrin 1']);
});

test('one that is slow deletes nothing of the next person, who can begin their own', async () => {
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const upload = simulatedPhone.steps.stopBefore('KeyValueStore.removeItem upload');
  const mayas = deleteByScope(VBM_SESSIONS).catch((error: unknown) => error);
  await upload.reached;
  const changed = Authentication.setCurrentPersonId(THEO);
  upload.goOn();

  expect(await mayas).toBeInstanceOf(Error);
  expect(heard).toEqual(['prepare Verrin 0']);
  expect(simulatedHealthData.deletionsOf(THEO)).toEqual([]);
  await changed;
  await deleteByScope(VBM_SESSIONS);
  expect(simulatedHealthData.deletionsOf(THEO)).toHaveLength(1);
});

test('offline, that is the failure which is stored', async () => {
  simulatedPhone.network.goOffline();
  await expect(deleteProfile()).rejects.toBeInstanceOf(NetworkDisconnectedError);
  expect(getState().privacyDomain?.profileDeletion?.error).toBeInstanceOf(NetworkDisconnectedError);
});

test('while one runs, the same joins it and another is refused', async () => {
  const both = Promise.all([deleteByScope(VBC_SCANS), deleteByScope(VBC_SCANS)]);
  await expect(deleteByScope(VBM_SESSIONS)).rejects.toBeInstanceOf(DeletionUnderWayException);
  await both;
  expect(cloudScopes()).toEqual([VBC_SCANS]);
  await vi.waitFor(() =>
    expect(simulatedPhone.analytics.events('virno_delete_data_body_success')).toHaveLength(1),
  );
});

test('nothing is deleted while nobody is the current person', async () => {
  await Authentication.clearCurrentPersonId();
  await expect(deleteProfile()).rejects.toBeInstanceOf(DeleteProfileException);
  expect(heard).toEqual([]);
});

test('a full phone deletes a profile', async () => {
  for (const step of ['setItem', 'setMany']) simulatedPhone.steps.refuse(`KeyValueStore.${step}`);
  await deleteProfile();
  expect(getState().privacyDomain?.profileDeletion?.error).toBeFalsy();
  await vi.waitFor(async () => expect(await Authentication.isLoggedIn()).toBe(false));
});

test('a person who could not be unenrolled is not signed out', async () => {
  simulatedCloud.service('persons').refuse(400);
  await expect(deleteProfile()).rejects.toBeInstanceOf(DeleteProfileException);
  expect(await Authentication.isLoggedIn()).toBe(true);
});

test('what is still written about a deleted profile goes with the sign-out, and nothing of others', async () => {
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const { steps, storage } = simulatedPhone;
  const records = ['lastSync', 'scanDeletion'].map((name) =>
    createPersonRecord(name, v.string(), { isOnlyCopy: true }),
  );
  const weights = createOutbox({ name: 'weights', content: v.number() });
  const write = () =>
    Promise.all([...records.map((record) => record.write('today')), weights.add(82)]);
  const leftOf = (personId: string) =>
    Object.keys(storage.entries()).filter((key) => key.includes(personId));

  await Authentication.setCurrentPersonId(THEO);
  await write();
  await Authentication.setCurrentPersonId(MAYA);
  const signOut = steps.stopBefore('Authentication.logOut');
  await deleteProfile();
  await signOut.reached;
  await write();
  expect(leftOf(MAYA)).toHaveLength(3);
  signOut.goOn();

  await vi.waitFor(() => expect(leftOf(MAYA)).toEqual([expect.stringMatching(/:scanDeletion$/)]));
  expect(leftOf(THEO)).toHaveLength(3);
});

test('whoever signs in while the sign-out after a deletion goes on stays', async () => {
  const { authentication, log } = simulatedPhone;
  let finish: (() => void) | undefined;
  installBandDeregistration(() => new Promise<void>((done) => (finish = done)));
  await deleteProfile();
  await vi.waitFor(() => expect(finish).toBeDefined());
  authentication.endSession();
  authentication.answerAutomatically({ accountId: 'jonas' });
  await Authentication.logIn();
  finish?.();
  await vi.waitFor(() => expect(log.messages().join()).toMatch(/could not sign out/));

  installBandDeregistration(async () => {});
  expect(await Authentication.resumeSession()).toBe(true);
  expect(authentication.signedInAccount()?.id).toBe('jonas');
});
