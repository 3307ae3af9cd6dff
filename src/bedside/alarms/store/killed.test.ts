import { expect, test, vi } from 'vitest';

import { killAtEveryStep, launch } from '#simulator/testing';

import { at, endpoint, heldAlarms, prepareAlarms } from './replacements.fixtures';

test('an alarm gives way to another: killed at any step, one of the two rings', async () => {
  await killAtEveryStep({
    prepare: prepareAlarms,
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
      await getDeviceAlarms(endpoint);
      const [inTheWay, edited] = run.getAlarmsFromStore(registration, endpoint);
      if (inTheWay && edited) await replace(endpoint, inTheWay, edited.alarmToken, at('07:00'));
    },
    async check(run, { moment, step }) {
      await run.operationsOf(run.registrations.deviceIntegration).getDeviceAlarms(endpoint);
      await vi.waitFor(() =>
        expect([moment, step, heldAlarms()]).toEqual([
          moment,
          step,
          expect.toSatisfy((alarms: string[]) =>
            ['07:00 ON', '07:00 ON,08:00 ON'].includes(alarms.join()),
          ),
        ]),
      );
    },
  });
});
