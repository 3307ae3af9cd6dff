import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { personAuthentication: pool, pinDialog } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

async function tryToDelete() {
  unpromised.set('left out');
  await startOnEmptyHome();
  await openPage('ProfileDeletionPage');
  fireEvent.click(await screen.findByRole('button', { name: /Delete everything/i }));
  await waitFor(() =>
    expect(
      pinDialog.isOpen() || screen.queryByText(/Enter your code|You're signed out/i) !== null,
    ).toBe(true),
  );
  return simulatedHealthData.deletionsOf(MAYA).length;
}

// This happens if the first code was right, but the call after it (`updateVerificationType`) has
// failed.
test('who has an address is asked for a code, though their verification type is still "OptOut"', async () => {
  pool.changeIdentity(MAYA, { verification: 'OTP_OPT_OUT' });
  expect(await tryToDelete()).toBe(0);
});

test('a type that nobody has heard of is no proof', async () => {
  pool.changeIdentity(MAYA, { verification: 'PCA_PIN_LOCKED', claims: {} });
  expect(await tryToDelete()).toBe(0);
});
