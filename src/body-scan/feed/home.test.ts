import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { MAYAS_FILES } from '../history/history.fixtures';

const { files } = simulatedPhone;

test('a start judges what a killed capture has left, and the hub shows the latest result', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.addBodyScans('person-maya', 1);
  const left = `${MAYAS_FILES}/pending/killed/killed-frontImage=2Ejpg`;
  files.put(left, { size: 3 });
  await startApplication();
  await waitFor(() => expect(files.paths()).not.toContain(left));

  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  const card = await screen.findByTestId('ReturningUserBodyDomainHubCard');
  await waitFor(() => expect(card.textContent).toMatch(/Body fat[\d.]+ ?%/));
  expect(within(screen.getByTestId('bodyDomainIngress')).queryByText(/get started/i)).toBeNull();
});

test('a weight that is entered by hand takes the reminder from home', async () => {
  simulatedPhone.reset({ paired: true });
  const at = new Date(Date.now() - 30 * 24 * 3_600_000).toISOString();
  simulatedHealthData.addBodyScans('person-maya', 1, at);
  await startApplication();
  const showUpdates = () => {
    const pill = screen.queryByRole('button', { name: 'Updates' });
    if (pill) fireEvent.click(pill);
  };
  await waitFor(() => {
    showUpdates();
    screen.getByTestId('TakeScanNowReminder');
  });

  const { storeManualWeightEntry } = await import('../history');
  const { newEntry } = await import('../history/history.fixtures');
  await storeManualWeightEntry(newEntry('by-hand'));
  await waitFor(() => expect(screen.queryByTestId('TakeScanNowReminder')).toBeNull());
});
