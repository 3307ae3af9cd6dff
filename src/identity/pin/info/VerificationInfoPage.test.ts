import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test } from 'vitest';

import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { appState, inbox, metrics, network, personAuthentication: pool, pinDialog } = simulatedPhone;

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole('button', { name }));
const fill = async (label: string, value: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name: label }), { target: { value } });

async function open() {
  await startOnEmptyHome();
  await openPage('VerificationInfoPage');
}

async function enterCode() {
  await screen.findByText('Enter your code');
  await fill('Verification code', inbox.latestCode());
  await press('Verify');
}

async function answerPinDialog(answer: 'right' | 'wrong' | 'cancel') {
  await press(/Upgrade your profile security/);
  await waitFor(() => expect(pinDialog.isOpen()).toBe(true));
  await act(async () => pinDialog.answer(answer));
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('claims that cannot be loaded can be asked for again', async () => {
  pool.failNext('getClaims', 'NETWORK_ERROR');
  await open();
  await press('Try again');
  await screen.findByTestId('email-cell');
});

test('opened offline, it loads as soon as the network is back', async () => {
  await startOnEmptyHome();
  act(network.goOffline);
  await openPage('VerificationInfoPage');
  await screen.findByText("You're offline");
  act(network.goOnline);
  await screen.findByTestId('email-cell');
});

test('started offline, it shows what was known last, but not to who has no session any more', async () => {
  await open();
  await screen.findByTestId('email-cell');
  network.goOffline();
  await open();
  await screen.findByText("You're offline");
  screen.getByTestId('email-cell');

  pool.endSession();
  act(network.goOnline);
  await screen.findByText("Confirm that it's you");
  network.goOffline();
  await open();
  await screen.findByText("You're offline");
  expect(screen.queryByTestId('email-cell')).toBeNull();
});

test('the address that codes go to changes only after a code to the old one', async () => {
  const old = pool.identityOf(MAYA).claims.unverified_kms_email;
  await open();
  await press(/Edit/);
  await fill('New email address', 'thief@example.com');
  await press('Update');
  await press('Yes, send code');
  await screen.findByText('Enter your code');
  await press('Back');
  await press('Update');
  await press('Yes, send code');
  await enterCode();

  await screen.findByText('Check your email');
  expect(inbox.messages().map(({ to }) => to)).toEqual([old, old, 'thief@example.com']);
  await fill('Verification code', inbox.latestCode());
  await press('Verify');
  await screen.findByText('thief@example.com');
});

describe('with the PIN feature', () => {
  beforeEach(() => gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1'));

  test("claims can only be read, and the banner's PIN takes their place", async () => {
    await open();
    await screen.findByTestId('email-cell');
    expect(screen.queryByTestId('mobile-cell')).toBeNull();
    expect(screen.queryByTestId('mobile-edit-button')).toBeNull();

    await press(/Upgrade your profile security/);
    await enterCode();
    await waitFor(() => expect(pinDialog.isOpen()).toBe(true));
    await act(async () => pinDialog.answer('cancel'));
    expect(screen.queryByText(/Unable to set up PIN/)).toBeNull();
    await answerPinDialog('wrong');
    await screen.findByText(/Unable to set up PIN/);
    await answerPinDialog('right');

    await screen.findByText('Security PIN');
    expect(screen.queryByText('Upgrade your profile security')).toBeNull();
  });

  test('a PIN that another phone has set up shows on the return from the background', async () => {
    await open();
    await screen.findByText('Upgrade your profile security');
    act(() => appState.set('background'));
    pool.setStanding(MAYA, 'PIN');
    act(() => appState.set('active'));
    await screen.findByText('Security PIN');
  });
});

describe('a person without a session', () => {
  beforeEach(() => pool.endSession());

  test('sees their claims after one code, which is sent when they ask', async () => {
    await open();
    await screen.findByText("Confirm that it's you");
    expect(inbox.messages()).toEqual([]);

    await press('Next');
    await enterCode();
    await screen.findByTestId('email-cell');
    expect(inbox.messages()).toHaveLength(1);
  });

  test('who never signed up gives a first claim', async () => {
    pool.setStanding(MAYA, 'never signed up');
    await open();
    await press('Next');
    await fill('Email address', 'new@example.com');
    await userEvent.dblClick(await screen.findByRole('button', { name: 'Send code' }));
    expect(metrics.values('SignUp', 'Debounce')).toEqual([0, 1]);
    await press('Yes, send code');
    await enterCode();

    await screen.findByTestId('email-cell');
    screen.getByText('new@example.com');
    expect(pool.standingOf(MAYA)).toBe('verified');
  });

  test.each([
    ['opted out', 'Mobile number'],
    ['locked out', 'Too many attempts'],
  ] as const)('who is %s needs no code to get to "%s"', async (standing, text) => {
    pool.setStanding(MAYA, standing);
    await open();
    await press('Next');
    await screen.findByText(text);
  });
});
