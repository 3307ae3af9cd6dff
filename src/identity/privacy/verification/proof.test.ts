import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';

import { answerPinDialog, expectSwitch, MAYA, open, press } from '../privacy.fixtures';

const { inbox, personAuthentication: pool } = simulatedPhone;
const deletions = () => simulatedHealthData.deletionsOf(MAYA);

async function enterCode(code: string) {
  const field = await screen.findByRole('textbox', { name: 'Verification code' });
  fireEvent.change(field, { target: { value: code } });
  await press('Verify');
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('a sign-up that has expired leads nobody past their PIN', async () => {
  pool.setStanding(MAYA, 'PIN without a claim');
  const claim = { type: 'unverified_kms_email', value: 'thief@example.com' } as const;
  pool.changeIdentity(MAYA, { signUp: { claim, expiresAt: 0 } });
  pool.endSession();
  await open('HealthDataPage');
  await press('Delete everything');
  await answerPinDialog('right');
  await screen.findByText('Delete your profile and all your data?');
});

describe.each(['left out', 'null', 'unknown'] as const)(
  'what nobody has promised is %s',
  (form) => {
    beforeEach(() => unpromised.set(form));

    test('everything is deleted for the right code alone', async () => {
      simulatedHealthData.setPrivacySettings(MAYA, { vbcOptInCloudStorage: true });
      await open('HealthDataPage');
      await expectSwitch('Back up body scans', true);
      await press('Delete everything');
      await enterCode('000000');
      await screen.findByText(/Please try again/);
      expect(deletions()).toEqual([]);

      simulatedPhone.clock.jump(1000);
      await enterCode(inbox.latestCode());
      await screen.findByText('Delete your profile and all your data?');
      await press('Delete everything');
      await screen.findByText(/^Your profile and all your health data are deleted/);
      expect(deletions()).toHaveLength(1);
    });

    test('a session is opened with a code, and a PIN dialog that is closed is no failure', async () => {
      pool.setStanding(MAYA, 'PIN');
      pool.endSession();
      await open('VerificationInfoPage');
      await press('Next');
      await enterCode(inbox.latestCode());
      await screen.findByTestId('email-cell');

      await open('HealthDataPage');
      await press('Delete everything');
      await answerPinDialog('cancel');
      await waitFor(() => screen.getByRole('button', { name: 'Delete everything' }));
      expect(screen.queryByText(/problem on our end/)).toBeNull();
    });
  },
);
