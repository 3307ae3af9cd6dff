import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import {
  deviceSyncActivity,
  initialUISyncState,
  onChangeForSyncStateObservable,
} from '#connectivity/sync-state';
import { simulatedHealthData } from '#simulator/cloud';
import { renderPages } from '#simulator/testing';

import { resetWithTreatments } from '../../data/summary/summary.fixtures';
import { sleepDomainManifest } from '../../manifest';

test('a day without a night says so only once the sync has ended', async () => {
  resetWithTreatments();
  simulatedHealthData.hideHistory('person-maya');
  onChangeForSyncStateObservable({
    isSyncing: { type: 'Syncing', activity: [deviceSyncActivity] },
  });
  await renderPages(sleepDomainManifest.pages, 'SleepLandingPage', undefined, {
    slices: { sleepDomain: sleepDomainManifest },
  });
  await screen.findByText('SCORE');
  const findReason = (timeout?: number) =>
    screen.findByText(/no sleep from your band|No sleep was recorded/, {}, { timeout });
  await expect(findReason(1500)).rejects.toThrow('Unable to find');

  act(() => onChangeForSyncStateObservable(initialUISyncState));
  await findReason();
});
