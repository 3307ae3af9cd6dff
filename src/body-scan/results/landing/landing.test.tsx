import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { navigate } from '#core/navigation';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { fatFreeMassIndex, manualWeightEntry } from '../../features';
import {
  fetchMostRecentScans,
  fetchScale,
  storeManualWeightEntry,
  storeVisualBodyComposition,
  VbcAssetService,
} from '../../history';
import { MAYA, MAYAS_FILES, newEntry, newScan, startHistory } from '../../history/history.fixtures';
import { rivuzeVbcManifest } from '../../manifest';
import { findRange } from './BodyFatScale';
import { reportConsumedStorageSize } from './reportConsumedStorageSize';

const { analytics, experiments, files, network } = simulatedPhone;
const LANDING = 'VBCResultPageNavigationWrapper';
const WHATS_NEW = 'Your body fat in ranges';

const open = (params = {}, keepsStore = false) =>
  renderPages(rivuzeVbcManifest.pages, LANDING, params, {
    slices: { vbcDomain: rivuzeVbcManifest },
    keepsStore,
  });
const shownDate = () => screen.getByTestId('shownDate').textContent;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(startHistory);

describe('the scans', () => {
  test('are none, and then the page invites to the first', async () => {
    const { pageInFront } = await open();
    fireEvent.click(await screen.findByTestId('takeFirstScan'));
    await waitFor(() => expect(pageInFront().name).toBe('TwirlCaptureNavigationWrapper'));
  });

  test('whose results are still to come are told, until these are there or never will be', async () => {
    const late = 'Your result is on its way';
    await VbcAssetService.noteScan(newScan('first'));
    await open();
    await screen.findByText(late);
    expect(screen.queryByTestId('takeFirstScan')).toBeNull();

    await act(() => storeVisualBodyComposition(newScan('first')).then(fetchMostRecentScans));
    await screen.findByTestId('scan-body-fat');
    expect(screen.queryByText(late)).toBeNull();
    expect(screen.queryByText(WHATS_NEW)).toBeNull();

    await VbcAssetService.noteScan(newScan('second'));
    await screen.findByText(late);
    await VbcAssetService.deletePendingAssets('second');
    await waitFor(() => expect(screen.queryByText(late)).toBeNull());
  });

  test("can't be had without a network, and come with it", async () => {
    simulatedHealthData.addBodyScans(MAYA, 1);
    network.goOffline();
    await open();
    await screen.findByText("You're offline");
    expect(screen.queryByTestId('takeFirstScan')).toBeNull();

    act(() => network.goOnline());
    await screen.findByTestId('scan-body-fat');
  });

  test("show as soon as the latest are there, and the rest can be asked for if it didn't come", async () => {
    simulatedHealthData.addBodyScans(MAYA, 30);
    await fetchMostRecentScans();
    simulatedCloud.service('healthData').refuse(503, 40);
    await open({}, true);
    await screen.findByTestId('scan-body-fat');
    await screen.findByText("We couldn't load your older scans.");

    simulatedCloud.service('healthData').refuse(503, 0);
    fireEvent.click(screen.getByText('Try again'));
    await waitFor(() =>
      expect(screen.queryByText("We couldn't load your older scans.")).toBeNull(),
    );
  });

  test('that are known stay without a network, which the page tells once', async () => {
    simulatedHealthData.addBodyScans(MAYA, 30);
    await fetchMostRecentScans();
    network.goOffline();
    await open({}, true);
    await screen.findByTestId('scan-body-fat');
    expect(await screen.findAllByText("You're offline")).toHaveLength(1);
    expect(screen.queryByText("We couldn't load your older scans.")).toBeNull();

    act(() => network.goOnline());
    await waitFor(() => expect(screen.queryByText("You're offline")).toBeNull());
  });

  test('are shown one at a time, also a weight that was entered by hand', async () => {
    simulatedHealthData.addBodyScans(MAYA, 4, '2025-05-14T08:00:00Z');
    await open({ latestTwirlSessionId: 'scan' });
    await waitFor(() => expect(shownDate()).toBe('Wed, May 14'));
    expect(screen.getByRole('button', { name: 'Later scan' })).toHaveProperty('disabled', true);

    press('Earlier scan');
    press('Earlier scan');
    expect(shownDate()).toBe('Sat, Mar 15');
    await screen.findByTestId('scan-weight');

    press('Last scan');
    expect(shownDate()).toBe('Wed, May 14');
  });
});

test("today's scan is yesterday's once midnight has passed", async () => {
  const { appState, clock } = simulatedPhone;
  clock.set('2025-06-13T23:00');
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-13T08:00:00Z');
  await open({ latestTwirlSessionId: 'scan' });
  await waitFor(() => expect(shownDate()).toBe('Today'));
  act(() => {
    appState.set('background');
    clock.set('2025-06-14T00:01');
    appState.set('active');
  });
  expect(shownDate()).toBe('Yesterday');
});

test('a new scan opens the page anew, at the latest scan', async () => {
  simulatedHealthData.addBodyScans(MAYA, 2, '2025-05-14T08:00:00Z');
  await open({ latestTwirlSessionId: 'first' });
  await waitFor(() => expect(shownDate()).toBe('Wed, May 14'));
  press('Earlier scan');
  expect(shownDate()).toBe('Mon, Apr 14');

  act(() => navigate(LANDING, { latestTwirlSessionId: 'second' }));
  await waitFor(() => expect(shownDate()).toBe('Wed, May 14'));
});

test.each([
  ['once to who knows results without ranges', {}, true],
  ['not to who has just taken a scan', { latestTwirlSessionId: 'scan' }, false],
])('what is new is told %s', async (_, params, isTold) => {
  simulatedHealthData.addBodyScans(MAYA, 1);
  const { unmount } = await open(params);
  await screen.findByTestId('scan-body-fat');
  expect(screen.queryByText(WHATS_NEW) !== null).toBe(isTold);
  unmount();

  await open();
  await screen.findByTestId('scan-body-fat');
  expect(screen.queryByText(WHATS_NEW)).toBeNull();
});

test('who may enter a weight by hand finds it on the page', async () => {
  experiments.setTreatment(manualWeightEntry.featureName, 'T1');
  await open();
  await screen.findByTestId('takeFirstScan');
  await waitFor(() => {
    press('New body scan');
    expect(screen.getByTestId('vbcEnterWeight')).toBeDefined();
  });
  fireEvent.click(screen.getByTestId('vbcEnterWeight'));
  expect(await screen.findByTestId('vbcPickerDone')).toBeDefined();
});

test.each([
  ['debug', 'T1', true],
  ['store', 'C', false],
] as const)('in a %s build, with treatment %s', async (build, treatment, isShown) => {
  simulatedPhone.build.setType(build);
  experiments.setTreatment(fatFreeMassIndex.featureName, treatment);
  simulatedHealthData.addBodyScans(MAYA, 1);
  await open({ latestTwirlSessionId: 'scan' });
  await screen.findByTestId('vbc_metric_page_bmi_title');
  await waitFor(() =>
    expect(screen.queryByTestId('vbc_metric_page_ffmi_title') !== null).toBe(isShown),
  );
  // Only testers are asked for their opinion.
  expect(screen.queryByTestId('giveScanFeedback') !== null).toBe(isShown);
});

test('a weight that is entered shows at once, also over an earlier scan', async () => {
  simulatedHealthData.addBodyScans(MAYA, 2, '2025-05-14T08:00:00Z');
  await open({ latestTwirlSessionId: 'scan' });
  await waitFor(() => expect(shownDate()).toBe('Wed, May 14'));
  press('Earlier scan');
  await act(() => storeManualWeightEntry(newEntry('entry')));
  expect(shownDate()).toBe('Today');
  await screen.findByTestId('scan-weight');
});

test('the chart shows another metric, and fewer scans', async () => {
  simulatedHealthData.addBodyScans(MAYA, 8);
  await open({ latestTwirlSessionId: 'scan' });
  const tab = await screen.findByRole('tab', { name: 'Weight' });
  fireEvent.click(tab);
  expect(screen.getByRole('img', { name: /^Weight from/ })).toBeDefined();

  const dates = () => within(screen.getByTestId('horizontal-axis')).getAllByText(/\w/).length;
  expect(dates()).toBe(2);
  fireEvent.click(screen.getByRole('tab', { name: 'Last 5' }));
  expect(dates()).toBe(5);
});

test.each([
  [35, 'Male', 19.9, 'Healthy'],
  [35, 'Male', 20, 'High'],
  [72, 'Female', 0, 'Too low'],
  [72, 'Female', 60, 'Very high'],
] as const)('at %i, %s, %d percent are "%s"', (age, sex, vbf, name) => {
  const scale = fetchScale(age, sex) ?? [];
  expect(scale[findRange(scale, vbf)]?.name).toBe(name);
});

test.each([
  [5_242_880, 5],
  [1_000_000, 0.95],
])('%i bytes of photos are reported as %d MB', async (size, megabytes) => {
  files.put(`${MAYAS_FILES}/kept/photo`, { size });
  await reportConsumedStorageSize();
  expect(analytics.events('PageInteraction')).toMatchObject([
    {
      attributes: { event_name: 'vbc_consumed_storage_mb' },
      metrics: { vbcTotalConsumedSpace: megabytes },
    },
  ]);
});
