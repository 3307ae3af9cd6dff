/*
 * Takes the simulated phone's network away and brings it back while the page opened from an
 * onboarded, empty home is showing.
 */
import { act, screen } from '@testing-library/react';
import { test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, seeHome, startOnEmptyHome } from '#simulator/testing';

const { network } = simulatedPhone;

test('without a network the page names it, and begins by itself once there is one', async () => {
  simulatedPhone.reset({ onboarded: true });
  await startOnEmptyHome();
  await seeHome();
  act(() => network.goOffline());
  await openPage('WobQuestOobeSettingsPage');
  await screen.findByRole('heading', { name: "You're offline" });

  act(() => network.goOnline());
  await screen.findByText('Sleeping better');
  // Losing the network again mustn't take away what has already appeared, so the same text is
  // looked for once more.
  act(() => network.goOffline());
  await screen.findByText('Sleeping better');
});
