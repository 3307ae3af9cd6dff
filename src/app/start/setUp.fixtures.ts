import { act, fireEvent, screen } from '@testing-library/react';
import { PointerEventsCheckLevel, userEvent } from '@testing-library/user-event';
import { vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

const { authentication, inbox, notifications } = simulatedPhone;
/** Presses on busy buttons do nothing, which is no failure of the test. */
const user = userEvent.setup({ delay: null, pointerEventsCheck: PointerEventsCheckLevel.Never });

/** The time limit in seconds. Normally it takes half a minute, most of it for the band. */
const LIMIT_S = 120;

const findButton = (name: string | RegExp) => screen.queryByRole('button', { name });

async function press(name: string | RegExp) {
  const button = findButton(name);
  if (button) await user.click(button);
}

async function enter(name: string, value: string, ...buttons: string[]) {
  const field = screen.queryByRole('textbox', { name });
  if (field) fireEvent.change(field, { target: { value } });
  for (const button of buttons) await press(button);
}

/** What an impatient person does on pages that need more than a press on their only button. */
const ACTIONS: Partial<Record<string, () => Promise<void>>> = {
  async 'Get to know your health'() {
    if (authentication.isSignInPageOpen()) authentication.answerSignIn({ accountId: 'new' });
    else await press('Sign in');
  },
  "What's your name?": () => enter('Name', 'Noor', 'Next'),
  'Protect your profile': () =>
    enter('Email address', 'noor@example.com', 'Send code', 'Yes, send code'),
  'Enter your code': () => enter('Verification code', inbox.latestCode() ?? '', 'Verify'),
  'Choose your device': () => press(/without a screen/),
};

const listAskedServices = () =>
  simulatedCloud.serviceNames.filter((name) => simulatedCloud.service(name).requests().length > 0);

/**
 * Continues the set-up, second by second, until home shows or a page reports a problem. `waited` is
 * the longest time on a page, in seconds.
 */
export async function setUpPhone() {
  vi.useFakeTimers();
  await startApplication();

  let asked = listAskedServices();
  let page = { title: '', since: 0 };
  let waited = 0;
  for (let second = 0; second < LIMIT_S; second++) {
    await act(() => vi.advanceTimersByTimeAsync(1000));
    await vi.dynamicImportSettled();
    waited = Math.max(waited, second - page.since);
    if (screen.queryByRole('tab', { name: 'Home', selected: true }))
      return { end: 'Home', asked, waited };
    if (findButton('Try again')) return { end: document.body.textContent, asked, waited };

    // This comes before the press, so that home's own requests aren't counted.
    asked = listAskedServices();
    const title = screen.queryAllByRole('heading').at(-1)?.textContent ?? '';
    if (title !== page.title) page = { title, since: second };
    if (notifications.isPromptOpen()) act(() => notifications.answerPrompt(true));
    else await (ACTIONS[title] ?? (() => press(/^(Next|I understand|Got it|Done)$/)))();
  }
  return { end: document.body.textContent, asked, waited: LIMIT_S };
}
