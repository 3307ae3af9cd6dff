/*
 * Starts the whole application on a simulated phone and answers a program's question the way a
 * person would. Two tests plan a reminder for Friday evening, close the application and open it on
 * Saturday through the notification. The last one starts a program on its page and answers there.
 * Results are read from the simulated service and from the phone's pending notifications.
 */
import { screen, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { killApplication, openPage, startApplication, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { clock, notifications } = simulatedPhone;

/**
 * Days come in program order, so with one program that starts on Friday, index 0 is Friday and
 * index 1 is Saturday.
 */
const answers = () =>
  simulatedPrograms
    .programsOf(MAYA)
    .flatMap((program) => program.adherence().segments.flatMap(({ days }) => days))
    .map(({ outcome }) => outcome.outcomeState);
const plannedDays = () =>
  notifications.pending().map(({ dueTime }) => DateTime.fromMillis(dueTime).toFormat('d LLL'));
/**
 * Waits for a button that isn't busy, so that no press falls into a running request.
 */
const press = async (name: string) =>
  userEvent.click(await screen.findByRole('button', { name, busy: false }));

/** Starts a program with a reminder on Friday, and closes the application for the night. */
async function remindAtNine(program: string, daysBefore = 0) {
  simulatedPhone.reset({ onboarded: true });
  notifications.setStatus('Authorized');
  const id = simulatedPrograms.start(MAYA, program);
  for (let day = 0; day < daysBefore; day += 1) simulatedPrograms.moveToNextDay(MAYA);
  await startOnEmptyHome();
  const { setExperimentAdherenceReminderSettings } = await import('#programs/data');
  const nine = { adherenceReminderEnabled: true, reminderHour: 21, reminderMinute: 0 };
  await setExperimentAdherenceReminderSettings(id, nine);
  // The reminder must be planned before the application is closed, or none could appear overnight.
  await vi.waitFor(() => expect(plannedDays()[0]).toBe('13 Jun'));
  killApplication();
}

async function tapInTheMorning() {
  // This is past Friday's 21:00, so the reminder has been shown by now. It's tapped before the
  // start, so that the application opens with it.
  clock.set('2025-06-14T07:30');
  const [notice] = notifications.shown();
  notifications.tap(notice?.id ?? '');
  await startApplication();
  await screen.findByText('Did you do it on Fri, Jun 13?');
}

test("an evening's reminder that is tapped in the morning asks about the evening", async () => {
  await remindAtNine('program-take-the-stairs');
  await tapInTheMorning();
  await press('Yes');

  await screen.findByText('Did you take the stairs today?');
  // Today's question stays in the week, so that nobody confuses it with yesterday's.
  await screen.findByRole('button', { name: 'Today - no answer yet' });
  expect(screen.queryByRole('button', { name: 'Yes' })).toBeNull();
  expect(answers().slice(0, 2)).toEqual(['ADHERED', 'NO_DATA']);
  // Saturday is still open, so its reminder is the next one.
  expect(plannedDays()[0]).toBe('14 Jun');
});

test('a program that has ended overnight still takes the answer for its last evening', async () => {
  // Six days before Friday make it the seventh and last, so by Saturday morning the program has
  // ended.
  await remindAtNine('program-take-the-stairs', 6);
  await tapInTheMorning();
  await press('Yes');

  await screen.findByRole('heading', { name: '1 of 7 days done' });
  expect(answers().at(-1)).toBe('ADHERED');
});

test.each(['left out', 'null', 'unknown'] as const)(
  "today's question can be answered on a program's page, with all that isn't promised %s",
  async (form) => {
    simulatedPhone.reset({ onboarded: true });
    // Set before the start, so that even the first responses take this form.
    unpromised.set(form);
    await startOnEmptyHome();
    await openPage('MyLabsExperimentDetailPage', {
      catalogExperimentId: 'program-take-the-stairs',
    });
    await press('Start program');
    // The page and the dialog each have a button with this name, so the second press is limited to
    // the dialog.
    const sheet = within(await screen.findByRole('dialog'));
    await userEvent.click(await sheet.findByRole('button', { name: 'Start program' }));

    await press('Yes');
    await vi.waitFor(() => expect(answers()[0]).toBe('ADHERED'));
  },
);
