import * as v from 'valibot';
import { expect, test } from 'vitest';

import { registerManifests } from '#core/manifest';
import { dispatch, getState } from '#core/store';
import { openDirectory } from '#native/files';
import { createPersonDirectory, createPersonRecord } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { allManifestsList, initializeRivuzeStore } from '../registry';
import { rivuzeAppManifest } from './rivuzeAppManifest';
import { appDomainActionCreators, initialState } from './store';
import { registerUIUpdateListener } from './uiUpdateListener';

test('the slice is unset until it is given a state', () => {
  initializeRivuzeStore();
  expect(getState().appDomain).toBeUndefined();

  dispatch(appDomainActionCreators.activityInit(initialState));

  expect(getState().appDomain?.rosselSyncState.status.type).toBe('NO_RECENT_SYNCS');
});

test('a UI update reaches the registered callbacks in their order, until they are removed', async () => {
  initializeRivuzeStore();
  const heard: string[] = [];
  const removeFirst = registerUIUpdateListener(({ traceId }) => heard.push(`first ${traceId}`));
  registerUIUpdateListener(({ traceId }) => heard.push(`second ${traceId}`));

  await rivuzeAppManifest.uiUpdateListener.update({ traceId: 'a', syncStartTime: 0 });
  removeFirst();
  await rivuzeAppManifest.uiUpdateListener.update({ traceId: 'b', syncStartTime: 0 });

  expect(heard).toEqual(['first a', 'second a', 'second b']);
});

test('a deletion of all data takes what a domain has forgotten', async () => {
  simulatedPhone.reset({ signedIn: true });
  initializeRivuzeStore();
  registerManifests(allManifestsList);
  const records = [
    createPersonRecord('result', v.string()),
    createPersonRecord('draft', v.string(), { isOnlyCopy: true }),
  ];
  await Promise.all(records.map(({ write }) => write('Maya')));
  const directory = await openDirectory(await createPersonDirectory('photos')());
  simulatedPhone.files.put(`${directory}/front`, { size: 3 });

  await rivuzeAppManifest.onAppDataDeletionRequested('All');

  expect(await Promise.all(records.map(({ read }) => read()))).toEqual([null, null]);
  expect(simulatedPhone.files.paths()).toEqual([]);
});
