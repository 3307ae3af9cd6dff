import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

import { manualWeightEntry } from '../features';

const MAYA = 'person-maya';
const INVITATION = /your first (body )?scan|take a scan|how precise/i;

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  const { profileOf, setProfile } = simulatedHealthData;
  setProfile(MAYA, { ...profileOf(MAYA), birthYear: 2011 });
});

test('nobody of 14 is led to a scan by the row in the hub', async () => {
  await startApplication();
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  const row = await screen.findByTestId('bodyDomainIngress');
  // By now the rows of other domains invite.
  await screen.findAllByText(/get started/i);
  const { fetchMostRecentScans } = await import('../history');
  await fetchMostRecentScans();
  expect(within(row).queryByText(/get started/i)).toBeNull();

  fireEvent.click(row);
  await screen.findByText('Body scan is for adults');
  expect(screen.queryByText(INVITATION)).toBeNull();
  expect(screen.queryByRole('button', { name: 'New body scan' })).toBeNull();
});

test('who is too young for a scan can enter a weight by hand', async () => {
  simulatedPhone.experiments.setTreatment(manualWeightEntry.featureName, 'T1');
  await startApplication();
  await openPage('VBCResultPageNavigationWrapper', {});
  fireEvent.click(await screen.findByTestId('enterFirstWeight'));
  fireEvent.click(await screen.findByTestId('vbcPickerDone'));
  await screen.findByTestId('scan-weight');
  await waitFor(() => expect(screen.queryByTestId('vbcPickerDone')).toBeNull());
  expect(screen.queryByText(INVITATION)).toBeNull();

  fireEvent.click(screen.getByRole('button', { name: 'Enter weight by hand' }));
  await screen.findByTestId('vbcPickerDone');
});
