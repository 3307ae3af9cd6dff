import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { gatesOf, simulatedHealthData } from '#simulator/cloud';
import { addPerson, greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { openPage, seeHome } from '#simulator/testing';

import { choosePerson, find, goBack, next, press, start } from './personalization.fixtures';

const { authentication, band, clock, inbox, pinDialog, systemBack } = simulatedPhone;
const pool = simulatedPhone.personAuthentication;

const THEO = 'person-theo';

const isHome = () => screen.queryByRole('tablist') !== null;

async function backOut() {
  for (let presses = 0; presses < 8 && !isHome(); presses++) {
    await act(async () => systemBack.press());
  }
  await screen.findByRole('tablist');
  await waitFor(() => expect(screen.queryByTestId('onboarding')).toBeNull());
}

/** Starts on Maya's home after her session has expired, and opens the last profile page. */
async function openProfile(lookAround = async () => {}) {
  await start(greetingOf('Maya'));
  await lookAround();
  pool.endSession();
  const { navigateToOOBE } = await import('#onboarding/entry');
  await act(() => navigateToOOBE('ADD_OR_CHANGE_DEVICE'));
  await screen.findByRole('heading', { name: 'Your sex' });
}

/** Goes back to the first page and chooses Theo there, as a person would. */
async function chooseTheoByHand() {
  await openProfile();
  for (const heading of ['Your weight', 'Your height', 'Your birthday', 'Who is this for?']) {
    await goBack(heading);
  }
  await choosePerson('Theo');
  for (const heading of ['Your height', 'Your weight', 'Your sex']) await next(heading);
  expect(authentication.currentPersonId()).toBe('person-maya');
}

/** Chooses Theo directly, with the same result. */
async function chooseTheo(lookAround?: () => Promise<void>) {
  await openProfile(lookAround);
  const { choosePerson } = await import('#onboarding/progress');
  await act(() => choosePerson({ id: THEO, name: 'Theo' }));
}

async function openPinDialog() {
  await press('Next');
  await waitFor(() => expect(screen.queryByRole('heading', { name: 'Your sex' })).toBeNull());
  await press('Next');
  await waitFor(() => expect(pinDialog.isOpen()).toBe(true));
  expect(authentication.currentPersonId()).toBe(THEO);
}

async function enterCode() {
  await press('Next');
  await find('Enter your code');
  clock.jump(1000);
  fireEvent.change(screen.getByRole('textbox', { name: 'Verification code' }), {
    target: { value: inbox.latestCode() },
  });
  await press('Verify');
  await waitFor(() => expect(authentication.currentPersonId()).toBe(THEO));
}

async function verifyLater() {
  await press('Next');
  await press('Verify later');
  await userEvent.click(await screen.findByTestId('verifyLater-confirm'));
  await waitFor(() => expect(authentication.currentPersonId()).toBe(THEO));
}

beforeEach(() => {
  simulatedPhone.reset({ onboardingAt: 'finish', onboarded: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
});

const usePins = () => gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1');

test('somebody who was chosen leaves home with Maya', async () => {
  pool.setStanding(THEO, 'verified');
  await chooseTheoByHand();

  await backOut();
  await seeHome('Maya');
});

test.each<[string, 'Maya' | 'Theo', (typeof pool.standings)[number], () => unknown]>([
  [
    'who was sent a code',
    'Maya',
    'verified',
    async () => press('Next').then(() => find('Enter your code')),
  ],
  ['who entered the code', 'Theo', 'verified', enterCode],
  ['who has a claim, where PINs are used', 'Theo', 'verified', () => (usePins(), enterCode())],
  ['who verifies later', 'Theo', 'opted out', verifyLater],
])('somebody %s leaves home with %s', async (_moment, name, standing, act) => {
  pool.setStanding(THEO, standing);
  await chooseTheo();
  await act();

  await backOut();
  await seeHome(name);
});

test('the next person finds no page that was left open in a tab', async () => {
  pool.setStanding(THEO, 'verified');
  await chooseTheo(async () => {
    await openPage('RiDezSearchPage');
    fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'back pain' } });
    await press('Settings', 'tab');
    await openPage('ProfilePage');
    await find('Profile');
  });
  await enterCode();
  await find('Choose your device');

  await backOut();
  await find('Settings');
  await press('Home', 'tab');
  await seeHome('Theo');
  expect(screen.queryByDisplayValue('back pain')).toBeNull();
});

test("a read during a PIN dialog gives nobody the earlier person's records, nor does the next sync", async () => {
  pool.setStanding(THEO, 'PIN without a claim');
  await chooseTheo();
  band.record({ minutes: 60 });
  await openPinDialog();
  const { NativeSyncOrchestrator } = await import('#native');
  await NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST');

  await answerPin('right');
  await seeHome('Theo');
  await waitFor(() => expect(band.traces().at(-1)?.cause).toBe('APP_FOREGROUNDED'));
  await waitFor(() => expect(band.traces().at(-1)?.phase).toBe('ended'));
  expect(simulatedHealthData.recordsOf(THEO, 'Steps')).toEqual([]);
});

async function answerPin(answer: 'right' | 'cancel') {
  act(() => pinDialog.answer(answer));
  await waitFor(() => expect(pinDialog.isOpen()).toBe(false));
  await backOut();
}

test.each<[string, 'Maya' | 'Theo', () => Promise<void>]>([
  ['cancelled', 'Maya', () => answerPin('cancel')],
  ['open when the application is stopped', 'Maya', () => start(greetingOf('Maya'))],
  ['answered rightly', 'Theo', () => answerPin('right')],
])('a PIN dialog that is %s leaves home with %s', async (_end, name, end) => {
  pool.setStanding(THEO, 'PIN without a claim');
  usePins();
  await chooseTheo();
  await openPinDialog();

  await end();
  await seeHome(name);
});
