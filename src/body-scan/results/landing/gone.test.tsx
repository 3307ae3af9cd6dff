import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { fetchMostRecentScans, storeManualWeightEntry } from '../../history';
import { deleteInCloud, MAYA, newEntry, startHistory } from '../../history/history.fixtures';
import { rivuzeVbcManifest } from '../../manifest';

const LANDING = 'VBCResultPageNavigationWrapper';
const METRIC = 'MetricDetailPageNavigationWrapper';

const open = (name: typeof LANDING | typeof METRIC, params = {}, keepsStore = false) =>
  renderPages(rivuzeVbcManifest.pages, name, params, {
    slices: { vbcDomain: rivuzeVbcManifest },
    keepsStore,
  });

beforeEach(startHistory);

test('scans that another phone has deleted leave the open page', async () => {
  simulatedHealthData.addBodyScans(MAYA, 2);
  await open(LANDING, { latestTwirlSessionId: 'scan' });
  await screen.findByTestId('scan-body-fat');
  await deleteInCloud();
  await act(fetchMostRecentScans);
  await screen.findByTestId('takeFirstScan');
  expect(screen.queryByTestId('scan-body-fat')).toBeNull();
});

test('scans that this phone deletes leave the open page, also while older ones still load', async () => {
  simulatedHealthData.addBodyScans(MAYA, 60);
  simulatedCloud.service('healthData').delay(300);
  await open(LANDING, { latestTwirlSessionId: 'scan' });
  await screen.findByTestId('scan-body-fat');
  await act(async () => {
    await rivuzeVbcManifest.onPrepareForAppDataDeletionRequested('VBC');
    await rivuzeVbcManifest.onAppDataDeletionRequested('VBC');
  });
  await screen.findByTestId('takeFirstScan');
});

test('who has only entered weights finds their BMI, and an invitation in place of the others', async () => {
  await storeManualWeightEntry(newEntry('entry'));
  const { unmount } = await open(METRIC, { chartType: 'BMI' }, true);
  expect((await screen.findByTestId('weightText')).textContent).toContain('21.8');
  unmount();
  await open(METRIC, { chartType: 'MMP' }, true);
  await screen.findByTestId('noDataText');
  expect(screen.getByTestId('emptyBodyFatChart')).toBeDefined();
});

test('a figure that is known shows without the profile', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1);
  await fetchMostRecentScans();
  simulatedPhone.network.goOffline();
  await open(METRIC, { chartType: 'BMI' }, true);
  await screen.findByTestId('weightText');
});

test('two presses at once open one page', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1);
  const { pageInFront } = await open(LANDING, { latestTwirlSessionId: 'scan' });
  const row = await screen.findByTestId('vbc_metric_page_bmi_title');
  fireEvent.click(row);
  fireEvent.click(row);
  await waitFor(() => expect(pageInFront().name).toBe(METRIC));
  const { back } = await import('#core/navigation');
  act(back);
  await waitFor(() => expect(pageInFront().name).toBe(LANDING));
});
