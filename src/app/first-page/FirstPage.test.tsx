/*
 * Runs the whole application against a simulated phone and cloud, and looks at it as a person
 * would, by roles, labels and texts. The tests cover signing in and out, switching accounts, and a
 * health data service that refuses, answers nonsense or stays silent.
 */
import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { describe, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone, type SignInAnswer } from '#simulator/phone';
import { killAtEveryStep, startApplication } from '#simulator/testing';

import { strings } from './strings';

const { authentication, network } = simulatedPhone;
const healthData = simulatedCloud.service('healthData');

/**
 * Takes the page as an argument because killAtEveryStep hands its callbacks one of their own.
 */
async function press(name: string, page: Pick<typeof screen, 'findByRole'> = screen) {
  await userEvent.click(await page.findByRole('button', { name }));
}

/**
 * The answer has to be in place before the press that asks for it.
 */
async function signIn(answer: SignInAnswer) {
  authentication.answerAutomatically(answer);
  await startApplication();
  await press('Sign in');
}

/**
 * Waits until at least one bar is there and fails if none appears. The skeleton's bars have no
 * role, so they don't count.
 */
async function readBars() {
  return (await screen.findAllByRole('img')).map((bar) => bar.getAttribute('aria-label'));
}

describe('signing in', () => {
  test('leads to the steps of this week, up to today', async () => {
    await signIn({ accountId: 'maya' });

    const bars = await readBars();
    // The pattern asks for at least four digits, such as "8,431", so a Monday of 900 steps would
    // fail.
    expect(bars[0]).toMatch(/^Monday: \d+,\d{3} steps$/);
    expect(bars[4]).toMatch(/^Friday: [\d,]+ steps$/);
    expect(bars.slice(5)).toEqual(['Saturday: No data', 'Sunday: No data']);
  });

  test('to a new account tells how steps get there', async () => {
    await signIn({ accountId: 'new' });

    await screen.findByText(strings.steps_empty);
  });

  test('says so when it fails, and when there is no network', async () => {
    await signIn('fail');
    await screen.findByText(strings.sign_in_failed);

    // The failed attempt left the page signed out, so the same button can be pressed again.
    network.goOffline();
    await press('Sign in');
    await screen.findByText(strings.sign_in_offline);
  });

  test('leaves the page that fits the phone, wherever the application is killed', async () => {
    await killAtEveryStep({
      prepare: () => authentication.answerAutomatically({ accountId: 'maya' }),
      start: startApplication,
      async run(page) {
        await press('Sign in', page);
        await page.findAllByRole('img');
      },
      async check(page) {
        // A kill may fall before or after the phone has stored the account. Either page is right,
        // as long as it agrees with what the phone holds.
        const name = authentication.signedInAccount() ? 'Sign out' : 'Sign in';
        await page.findByRole('button', { name });
      },
    });
  });
});

test('the next account sees nothing of the one before', async () => {
  await signIn({ accountId: 'maya' });
  const [mayasMonday] = await readBars();

  await press('Sign out');
  // Replaces the first account's answer; without it, the second press would sign in maya again.
  authentication.answerAutomatically({ accountId: 'jonas' });
  await press('Sign in');

  expect(await readBars()).not.toContain(mayasMonday);
});

test('a session that the service ends leads back to signing in', async () => {
  await signIn({ accountId: 'maya' });
  await readBars();

  authentication.endSession();

  await screen.findByRole('button', { name: 'Sign in' });
});

describe('steps that cannot be loaded', () => {
  test.each([
    ['refuses', () => healthData.refuse(503, 1)],
    ['answers nonsense', () => healthData.answerNonsense(1)],
  ])('can be tried again when the service %s', async (_trouble, causeTrouble) => {
    causeTrouble();
    await signIn({ accountId: 'maya' });

    await press('Try again');

    expect(await readBars()).toHaveLength(7);
  });

  test('are given up when the service stays silent', async () => {
    // The fake clock also moves along with real time; otherwise the waiting done by findByText
    // could stall.
    vi.useFakeTimers({ shouldAdvanceTime: true });
    simulatedPhone.reset({ signedIn: true });
    healthData.silence();
    await startApplication();
    await screen.findByText(strings.steps_loading);

    // One second more than the ten that fetchWeekOfSteps allows.
    await vi.advanceTimersByTimeAsync(11_000);

    await screen.findByRole('heading', { name: strings.steps_failed_title });
  });
});
