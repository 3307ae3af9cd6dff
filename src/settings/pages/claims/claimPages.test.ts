import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { RivuzeToastContextProvider, toastApi } from '#ui/toasts';

import { claimPages } from './claimPages';

const MAYA = 'person-maya';
const { personAuthentication: pool, analytics, inbox, log, systemBack } = simulatedPhone;

const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));
const fill = async (name: string, value: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name }), { target: { value } });
const count = (event: string) => analytics.events(event).length;

const open = (params: object = { claimType: 'PhoneNumber' }) =>
  renderPages(claimPages, 'ClaimEditPage', params, {
    beneath: ['SettingsPage', 'VerificationInfoPage'],
    providers: [RivuzeToastContextProvider],
  });

async function addNumber() {
  await fill('New mobile number', '555 555 0199');
  await press('Add');
  await press('Yes, send code');
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  // People with a claim first have to prove their identity, on another domain's page, so this
  // person has none.
  pool.setStanding(MAYA, 'opted out');
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test('a changed address counts with its code, and neither reaches a log', async () => {
  const { pageNames } = await open({ claimType: 'Email', currentClaimValue: 'old@example.com' });
  screen.getByText('old@example.com');
  await fill('New email address', 'new@example.com');
  await press('Update');
  await press('Yes, send code');
  await screen.findByText('Check your email');
  expect(inbox.messages().map(({ to }) => to)).toEqual(['new@example.com']);

  await fill('Verification code', inbox.latestCode());
  await press('Verify');

  await waitFor(() => expect(pageNames()).toEqual(['SettingsPage', 'VerificationInfoPage']));
  expect(pool.identityOf(MAYA).claims.unverified_kms_email).toBe('new@example.com');
  expect(count('settings_email_verified')).toBe(1);
  const recorded = JSON.stringify([log.messages(), analytics.events()]);
  expect(recorded).not.toContain('@example.com');
  expect(recorded).not.toContain(`"${inbox.latestCode()}`);
});

test('a malformed number never leaves the phone', async () => {
  await open();
  await fill('New mobile number', '555 01');
  await press('Add');

  await screen.findByText('Enter a 10-digit US mobile number.');
  expect(screen.queryByText('Send your code here?')).toBeNull();
  await waitFor(() => expect(count('settings_mobile_update_invalid_input')).toBe(1));
});

test.each([
  ['DUPLICATE_CLAIM', 'This mobile number is already in use', 'error_existing_reg'],
  ['NETWORK_ERROR', "You're offline", 'edit_update_network_error'],
  ['USER_LOCKED_OUT', 'Too many attempts', 'edit_update_lockout'],
  ['INVALID_CLAIM', 'Enter a 10-digit US mobile number.', 'edit_update_error'],
  ['UNKNOWN_ERROR', /Unable to edit now/, 'edit_update_error'],
] as const)('the refusal %s reads "%s"', async (code, text, event) => {
  await open();
  pool.failNext('updateClaimEditAttributes', code);
  await addNumber();

  await screen.findByText(text);
  await waitFor(() => expect(count(`settings_mobile_${event}`)).toBe(1));
  expect(inbox.messages()).toEqual([]);
});

test("from the lockout the phone's back button leads to the top of the stack", async () => {
  const { pageNames } = await open();
  await addNumber();
  await fill('Verification code', '000000');
  pool.failNext('respondToChallenge', 'USER_LOCKED_OUT');
  await press('Verify');
  await screen.findByText('Too many attempts');
  expect(pageNames()).not.toContain('ClaimEditVerifyPage');

  act(() => systemBack.press());
  await waitFor(() => expect(pageNames()).toEqual(['SettingsPage']));
});
