import { expect, test } from 'vitest';

import { dispatch, getState } from '#core/store';

import { initializeRivuzeStore } from '../registry';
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
