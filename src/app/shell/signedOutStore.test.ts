import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { findHome } from '../app.fixtures';
import { getString } from '../strings';

// This test has a file of its own, as an earlier test's application may still change the store.
test('a sign-out leaves no slice of the store as the account had it', async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await findHome();
  const store = await import('#core/store');
  const { dispatch, getState } = store;
  const { pfpActionCreators } = await import('#fitness-plan');
  const { initializeRivuzeStore } = await import('../registry');
  dispatch(store.commonStagedOobeUpdateProfile({ weight: 61 }));
  await waitFor(() => {
    expect(getState().common?.accessory.deviceInformation).not.toBeNull();
    expect(getState().privacyDomain?.privacySettings?.content).toBeDefined();
    expect(getState().braskDomain?.recommendations).toBeDefined();
    expect(getState().labDomain?.isWAIEnabled.lastSyncEpochMillis).not.toBe(0);
  });

  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());
  await screen.findByText(getString('logged_out_page_title'));
  const left = getState().toJS();

  // This creates a new store for the comparison.
  initializeRivuzeStore();
  dispatch(store.commonAuthSetLoggedOut());
  dispatch(store.commonAccessorySetStatus('Disconnected'));
  dispatch(store.getActionCreators().resetDomainState());
  dispatch(store.getActionCreators().vbcForgotten());
  dispatch(store.getActionCreators().resetBraskDomain());
  dispatch(store.getActionCreators().resetDeviceIntegrationState());
  dispatch(store.getActionCreators().resetOrvelDeviceAlarmsState());
  dispatch(pfpActionCreators.initialize());
  dispatch(store.getActionCreators().clearWobQuest());
  dispatch(store.getActionCreators().setDisplayOptions({}));
  expect(left).toEqual({
    ...getState().toJS(),
    privacyDomain: { settingUpdate: { updating: [] } },
    // Each start resets sleep's pages to the latest day.
    sleepDomain: expect.objectContaining({ timeGranularity: 'D' }),
  });
});
