/*
 * Replaces one alarm by another, has the application killed at every step, and checks that the
 * phone still rings on Saturday at 7:00 or 7:01. Reading the alarms afterwards must then lead to
 * one of the permitted lists.
 */
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

import { edits, endpoint, heldAlarms, prepareAlarms } from './replacements.fixtures';

const { bedside } = simulatedPhone;

/**
 * Without a next ringing, NaN gives an invalid DateTime, whose text can't match the expected
 * pattern.
 */
const nextRinging = () => DateTime.fromMillis(bedside.nextRinging() ?? NaN).toFormat('ccc H:mm');

// The last column holds whole lists joined by commas, so the order of the alarms counts, too.
test.each([
  ['in one change', edits.time, ['07:00 ON', '07:00 ON,08:00 ON']],
  ['by stepping aside', edits.days, ['07:00 ON', '07:00 ON,07:00 ON', '07:01 ON,07:00 ON']],
])('an alarm gives way to another %s: killed at any step, one rings', async (_, edit, ends) => {
  await killAtEveryStep({
    prepare: () => prepareAlarms(edit),
    async start() {
      const run = await launch(async () => ({
        ...(await import('..')),
        ...(await import('../alarms.fixtures')),
      }));
      run.startAlarmStore();
      return run;
    },
    async run(run) {
      const registration = run.registrations.deviceIntegration;
      const { getDeviceAlarms, replaceWithUpdatedAlarmConfigThunk: replace } =
        run.operationsOf(registration);
      // Fills the store from which the next line takes the two alarms.
      await getDeviceAlarms(endpoint);
      const [inTheWay, edited] = run.getAlarmsFromStore(registration, endpoint);
      if (inTheWay && edited) await replace(endpoint, inTheWay, edited.alarmToken, edit[1]);
    },
    async check(run, { moment, step }) {
      // The alarm has to be right at once, because nobody may open the application before the
      // morning.
      expect([moment, step, nextRinging()]).toEqual([
        moment,
        step,
        expect.stringMatching(/^Sat 7:0[01]$/),
      ]);
      await run.operationsOf(run.registrations.deviceIntegration).getDeviceAlarms(endpoint);
      // Tried repeatedly, because the held alarms may settle only after the list has been read.
      // Moment and step are compared along, so a failure names the kill that caused it.
      await vi.waitFor(() =>
        expect([moment, step, heldAlarms().join()]).toEqual([
          moment,
          step,
          expect.toSatisfy((alarms: string) => ends.includes(alarms)),
        ]),
      );
    },
  });
});
