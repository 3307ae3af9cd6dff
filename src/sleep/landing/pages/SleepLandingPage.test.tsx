import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { resetWithTreatments } from '../../data/summary/summary.fixtures';
import { sleepDomainManifest } from '../../manifest';

test('without a network the page says so, and the night comes with it', async () => {
  resetWithTreatments();
  simulatedPhone.network.goOffline();
  await renderPages(sleepDomainManifest.pages, 'SleepLandingPage', undefined, {
    slices: { sleepDomain: sleepDomainManifest },
  });
  await screen.findByRole('button', { name: 'Try again' });

  act(() => simulatedPhone.network.goOnline());

  await screen.findByText('82');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});
