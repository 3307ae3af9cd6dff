import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { restartApplication, startApplication } from '#simulator/testing';

import { findHome, findOnboardingPage, signIn } from '../app.fixtures';

const { storage } = simulatedPhone;

/**
 * Maya's storage was copied from her last phone, but without the session and the band's Bluetooth
 * bond.
 */
beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await findHome();
  const brought = storage.entries();
  simulatedPhone.kill();

  simulatedPhone.reset();
  for (const [key, text] of Object.entries(brought)) storage.set(key, text);
});

test('a new phone asks whom it is for, and is set up although its storage says that it was', async () => {
  await restartApplication();
  await signIn('maya');
  await findOnboardingPage('ProfileSelection');
  await restartApplication();
  await findOnboardingPage('ProfileSelection');

  const { makeCurrentPerson } = await import('#onboarding/progress');
  await makeCurrentPerson({ id: 'person-maya', name: 'Maya' });
  await restartApplication();
  await findOnboardingPage('Birthday');
  await waitFor(() => expect(storage.get('StoredAccessory')).toBeNull());
  expect(screen.queryByRole('tablist')).toBeNull();
});
