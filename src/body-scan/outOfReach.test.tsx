import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startApplication } from '#simulator/testing';

import { manualWeightEntry } from './features';

const MAYA = 'person-maya';
const { clock, experiments, network, steps, storage } = simulatedPhone;
const { addBodyScans, bodyScansOf, recordsOf } = simulatedHealthData;
const service = simulatedCloud.service('healthData');

/** Opens the body page, and closes it once all that it shows is known. */
async function seePageOnce() {
  await startApplication();
  await openPage('VBCResultPageNavigationWrapper', {});
  await screen.findByTestId('scan-body-fat');
  for (const known of ['profile', 'bodyScanHistory', 'experiments']) {
    await waitFor(() => expect(storage.entries()).toHaveProperty([`personRecord:${known}`]));
  }
}

async function returnToPage() {
  await restartApplication();
  await openPage('VBCResultPageNavigationWrapper', {});
}

/** Picks a weight. Gives the button that saves it. */
async function pickWeight(pounds: string) {
  const entry = await screen.findByRole('button', { name: 'New body scan' });
  await waitFor(() => expect(entry).toHaveProperty('disabled', false));
  fireEvent.click(entry);
  fireEvent.click(await screen.findByTestId('vbcEnterWeight'));
  fireEvent.change(await screen.findByTestId('vbcWeightPicker'), { target: { value: pounds } });
  return screen.getByTestId('vbcPickerDone');
}

async function saveWeight(save: HTMLElement) {
  fireEvent.click(save);
  await screen.findByText('Weight saved');
  // A second press comes while the sheet slides away.
  fireEvent.click(save);
  await waitFor(() => expect(screen.queryByTestId('vbcPickerDone')).toBeNull());
}

beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  clock.set('2025-06-13T12:00:00Z');
  experiments.setTreatment(manualWeightEntry.featureName, 'T1');
  addBodyScans(MAYA, 1, '2025-05-14T08:00:00Z');
  await seePageOnce();
});

test('a weight that is entered without a network waits for it, also across a restart', async () => {
  network.goOffline();
  await returnToPage();
  await saveWeight(await pickWeight('150'));
  expect((await screen.findByTestId('scan-weight')).textContent).toContain('150');

  await returnToPage();
  expect((await screen.findByTestId('scan-weight')).textContent).toContain('150');
  clock.set('2025-06-13T18:00:00Z');
  act(() => network.goOnline());
  await waitFor(() => expect(Object.keys(storage.entries()).join()).not.toContain('ScanWeights'));
  expect(bodyScansOf(MAYA)).toHaveLength(2);
  const weights = recordsOf(MAYA, 'Weight');
  expect(weights.at(-1)?.amount).toBeCloseTo(68, 0);
  expect(Date.parse(String(weights.at(-1)?.startTime))).toBeLessThan(
    Date.parse('2025-06-13T13:00:00Z'),
  );
});

test('a silent service holds up neither the way to a scan nor a weight', async () => {
  service.delay(600_000);
  await returnToPage();
  await saveWeight(await pickWeight('150'));
});

test('on a full phone without a network nobody hears that their weight is saved, until there is room', async () => {
  network.goOffline();
  await returnToPage();
  const save = await pickWeight('150');
  const writes = ['KeyValueStore.setItem', 'KeyValueStore.setMany'];
  writes.forEach((step) => steps.refuse(step));
  fireEvent.click(save);
  await screen.findByText(/^Your phone is full/);
  expect(screen.queryByText('Weight saved')).toBeNull();

  writes.forEach(steps.recover);
  await saveWeight(save);
  await returnToPage();
  act(() => network.goOnline());
  await waitFor(() => expect(bodyScansOf(MAYA)).toHaveLength(2));
});
