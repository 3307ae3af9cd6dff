import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killApplication, startApplication, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { clock, notifications } = simulatedPhone;

test("a program of amounts takes its last evening's answer in the morning, too", async () => {
  simulatedPhone.reset({ onboarded: true });
  notifications.setStatus('Authorized');
  const id = simulatedPrograms.start(MAYA, 'program-eight-glasses-of-water');
  for (let day = 0; day < 6; day += 1) simulatedPrograms.moveToNextDay(MAYA);
  await startOnEmptyHome();
  const { setExperimentAdherenceReminderSettings } = await import('#programs/data');
  const nine = { adherenceReminderEnabled: true, reminderHour: 21, reminderMinute: 0 };
  await setExperimentAdherenceReminderSettings(id, nine);
  await vi.waitFor(() => expect(notifications.pending()).toHaveLength(1));
  killApplication();

  clock.set('2025-06-14T07:30');
  notifications.tap(notifications.shown()[0]?.id ?? '');
  await startApplication();
  await screen.findByText('Did you do it on Fri, Jun 13?');
  await userEvent.click(await screen.findByRole('button', { name: 'Yes', busy: false }));
  const lastDay = () =>
    simulatedPrograms
      .programsOf(MAYA)
      .flatMap((program) => program.adherence().segments.flatMap(({ days }) => days))
      .at(-1);
  await vi.waitFor(() => expect(lastDay()?.outcome.outcomeState).toBe('ADHERED'));
});
