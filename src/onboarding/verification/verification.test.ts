import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test } from 'vitest';

import { WorkflowName } from '#onboarding/progress';
import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch, runApplication } from '#simulator/testing';

const { analytics, authentication, clock, inbox, log, network, storage, systemBack } =
  simulatedPhone;
const pool = simulatedPhone.personAuthentication;

const MAYA = 'person-maya';
const ADDRESS = { type: 'unverified_kms_email', value: 'maya@example.com' } as const;
const SIGN_UP = 'Protect your profile';
const CODE = 'Enter your code';
const LOCKOUT = 'Too many attempts';

const find = (name: string) => screen.findByRole('heading', { name });
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));
const pressId = async (testId: string) => userEvent.click(await screen.findByTestId(testId));
const type = async (name: string, value: string) =>
  fireEvent.change(await screen.findByRole('textbox', { name }), { target: { value } });

const findWorkflow = (name: string) =>
  waitFor(() => expect(storage.get('OnboardingVisitedOOBEWorkflow')).toBe(name));

/** Presses "Next" on the last profile page. */
async function begin(
  standing: (typeof pool.standings)[number],
  details: Parameters<typeof pool.changeIdentity>[1] = {},
) {
  pool.setStanding(MAYA, standing);
  pool.changeIdentity(MAYA, details);
  const [application, { verificationDurations }] = await launch(() =>
    Promise.all([import('#app'), import('./durations')]),
  );
  verificationDurations.signInLimit = 1000;
  runApplication(application);
  await find('Your sex');
  await press('Next');
}

async function sendCodeTo(address: string) {
  // This avoids a double tap, which is a second press within half a second.
  clock.jump(1000);
  await type('Email address', address);
  await press('Send code');
  await press('Yes, send code');
}

async function enterCode(code: string) {
  clock.jump(1000);
  await type('Verification code', code);
  await press('Verify');
}

async function verifyLater() {
  await press('Verify later');
  await pressId('verifyLater-confirm');
}

beforeEach(() => simulatedPhone.reset({ onboardingAt: 'sex' }));

describe('where it begins', () => {
  test.each([
    ['opted out', SIGN_UP],
    ['sign-up expired', SIGN_UP],
    ['locked out', LOCKOUT],
  ] as const)('%s: %s', async (standing, heading) => {
    await begin(standing);

    await find(heading);
    expect(screen.queryAllByRole('button', { name: 'Back' })).toHaveLength(
      heading === SIGN_UP ? 1 : 0,
    );
  });

  test('with the PIN feature, a PIN takes the place of a sign-up, and follows a code', async () => {
    gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1');
    await begin('opted out');
    await findWorkflow(WorkflowName.pinSetup);

    simulatedPhone.reset({ onboardingAt: 'sex' });
    gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1');
    await begin('verified');
    await find(CODE);
    await enterCode(inbox.latestCode());
    await findWorkflow(WorkflowName.pinSetup);
  });

  test.each([
    ['nothing else', undefined],
    ['a sign-up that has expired', { claim: ADDRESS, expiresAt: 0 }],
  ])('whoever has a PIN and %s is asked for it, without the feature too', async (_, signUp) => {
    await begin('PIN without a claim', { signUp });
    await findWorkflow(WorkflowName.pinSetup);
  });

  test.each([
    ['too slow', /Failed to verify your account/, () => pool.setSignInSlow(true)],
    ['out of reach', "You're offline", () => pool.failNext('signIn', 'NETWORK_ERROR')],
  ])('a sign-in that is %s can be tried again', async (_how, toast, spoil) => {
    spoil();
    await begin('verified');
    await screen.findByText(toast);

    pool.setSignInSlow(false);
    clock.jump(1000);
    await press('Next');
    await find(CODE);
  });
});

test('a first claim and its code lead to device selection, and leave no secret behind', async () => {
  await begin('never signed up');
  await sendCodeTo('jonas@example.com');
  await screen.findByTestId('claim-input-form-error-message');
  await press('Go back');

  await sendCodeTo('new@example.com');
  await find(CODE);
  await enterCode(inbox.latestCode());
  await findWorkflow(WorkflowName.deviceSelection);

  expect([pool.standingOf(MAYA), pool.signedInPersonId()]).toEqual(['verified', MAYA]);
  const traces = JSON.stringify([log.lines(), analytics.events()]);
  expect(traces).not.toMatch(new RegExp(`new@example|signInId|\\b${inbox.latestCode()}\\b`));
});

test('who has a claim cannot verify later, and an accepted code waits for the network', async () => {
  await begin('verified');
  await press("Didn't get a code?");
  await screen.findByRole('button', { name: 'Sign out' });
  expect(screen.queryByRole('button', { name: 'Verify later' })).toBeNull();
  await press('Send a new code');
  await screen.findByText('We sent you a new code.');

  await enterCode(inbox.latestCode());
  await waitFor(() => {
    screen.getByText('Verified');
    // This must happen at once, as the step continues by itself.
    act(() => network.goOffline());
  });
  await screen.findByText("You're offline");

  act(() => network.goOnline());
  await findWorkflow(WorkflowName.deviceSelection);
});

describe('verifying later', () => {
  test('survives one sign-in that finds nobody, and not two', async () => {
    await begin('never signed up');
    await find(SIGN_UP);
    pool.failNext('signIn', 'USER_NOT_FOUND', 'USER_NOT_FOUND', 'USER_NOT_FOUND');
    await verifyLater();
    await screen.findByText(/We couldn't skip verification/);

    clock.jump(1000);
    await verifyLater();
    await findWorkflow(WorkflowName.deviceSelection);
    expect([pool.standingOf(MAYA), pool.signedInPersonId()]).toEqual(['opted out', MAYA]);
  });

  test('is offered to somebody whose first code never comes', async () => {
    await begin('never signed up');
    await sendCodeTo('new@example.com');
    await press("Didn't get a code?");
    await verifyLater();

    await findWorkflow(WorkflowName.deviceSelection);
    expect(pool.standingOf(MAYA)).toBe('opted out');
  });
});

test.each([
  ['the arrow', () => press('Back')],
  ["the phone's back button", () => act(async () => systemBack.press())],
])('a sign-up that expires on the code page begins again, and %s leads back', async (_, leave) => {
  await begin('sign-up pending');
  await find(CODE);
  clock.jump(16 * 60_000);
  await enterCode(inbox.latestCode());
  await find(SIGN_UP);

  await leave();
  await find('Your sex');
});

test('a sign-up that expires on the code page leads nobody past their PIN', async () => {
  const signUp = { claim: ADDRESS, expiresAt: Date.now() + 15 * 60_000 };
  await begin('PIN without a claim', { signUp });
  await find(CODE);
  clock.jump(16 * 60_000);
  await enterCode(inbox.latestCode());
  await findWorkflow(WorkflowName.pinSetup);
});

test('after four wrong codes only signing out is left, and the next account begins anew', async () => {
  await begin('verified');
  for (const message of [/Please try again/, /two tries left/, /one try left/]) {
    await enterCode('000000');
    await screen.findByText(message);
  }
  await press('Try again');
  await enterCode('000000');
  await find(LOCKOUT);

  act(() => systemBack.press());
  await find(LOCKOUT);
  authentication.answerAutomatically({ accountId: 'jonas' });
  await press('Sign out');
  await press('Sign in');

  await screen.findByRole('radio', { name: 'Jonas', checked: false });
  expect(screen.queryByText('Maya')).toBeNull();
  expect(storage.get('oobeProfile')).toBeNull();
  expect(analytics.events('pg_pl__sign_out')).toHaveLength(1);
});
