import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch, runApplication } from '#simulator/testing';

const { band, steps, storage } = simulatedPhone;

async function start() {
  const [application, { pairingDurations }] = await launch(() =>
    Promise.all([import('#app'), import('./pairingDurations')]),
  );
  Object.assign(pairingDurations, { autoConnectInDebugBuild: 0, nextPage: 0 });
  runApplication(application);
}

test.each([
  ['while the band bonds', () => steps.stopAfter('Connectivity.bondAccessory')],
  [
    'between its link and its storing',
    () =>
      steps.stopBefore(
        'KeyValueStore.setMany StoredAccessory HasUserSkippedStoredAccessoryPairing',
      ),
  ],
])('an application that was stopped %s pairs at its next start', async (_, setStop) => {
  simulatedPhone.reset({ onboardingAt: 'pairing' });
  storage.set('OobePairingTutorialSeen', 'true');
  const stop = setStop();
  await start();
  await stop.reached;

  await start();
  await screen.findByText('Searching nearby');
  await waitFor(() =>
    expect(storage.get('OnboardingVisitedOOBEWorkflow')).not.toBe('OnboardingPairingWorkflow'),
  );
  expect(band.isPaired()).toBe(true);
  expect(storage.get('StoredAccessory')).toContain(band.accessory.identifier);
});
