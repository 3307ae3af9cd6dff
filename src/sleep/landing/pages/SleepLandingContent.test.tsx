import { act, fireEvent, screen, waitFor } from '@testing-library/react';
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

const sync = () =>
  act(() =>
    onChangeForSyncStateObservable({
      isSyncing: { type: 'Syncing', activity: [deviceSyncActivity] },
    }),
  );

test('a day without a night says so once the sync has ended, and its help outlasts the next', async () => {
  resetWithTreatments();
  simulatedHealthData.hideHistory('person-maya');
  sync();
  await renderPages(sleepDomainManifest.pages, 'SleepLandingPage', undefined, {
    slices: { sleepDomain: sleepDomainManifest },
  });
  await screen.findByText('SCORE');
  const findReason = (timeout?: number) =>
    screen.findByText(/no sleep from your band|wasn't worn/, {}, { timeout });
  await expect(findReason(1500)).rejects.toThrow('Unable to find');

  act(() => onChangeForSyncStateObservable(initialUISyncState));
  await findReason();

  fireEvent.click(screen.getByText('Something wrong?'));
  sync();
  await waitFor(() => expect(screen.queryByText('Something wrong?')).toBeNull());
  fireEvent.click(screen.getByText('Close'));
  await waitFor(() => expect(screen.queryByText('Close')).toBeNull());
});
