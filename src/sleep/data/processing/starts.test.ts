// The band brings Wednesday's night on Friday, and the service takes its time over it.

import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { killAtEveryStep, launch } from '#simulator/testing';

/**
 * Moves the fake clock and lets promise callbacks run between the timers, so that work nobody
 * awaits gets done. The fake timers have to be installed first.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const QUESTION = 'SleepProcessingQuery';
const finishComputing = () => simulatedHealthData.setSleepComputing({ isStopped: false });

/**
 * Counts launches over the whole file. It gives each launch a trace id of its own, and lets a run
 * notice that a later launch has taken its place.
 */
let starts = 0;

/**
 * Launches the application with its modules imported inside the callback, and wraps them in the
 * few things a test does. Opening and reading are fixed to Wednesday, 2025-06-11, whatever the
 * clock says.
 */
async function start() {
  starts += 1;
  const app = await launch(async () => ({
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('#platform/relative-time')),
    ...(await import('../summary')),
    ...(await import('./index')),
  }));
  app.initializeFeatureGateHandler(app.featureGateHandler);
  const traceId = `trace-${starts}`;
  const relativeTime = app.createRelativeTimeDay(DateTime.fromISO('2025-06-11'));

  return {
    noteEdit: (date: string) =>
      app.noteEditedNight(app.createRelativeTimeDay(DateTime.fromISO(date))),
    sync: () => app.updateSleepAfterSync({ traceId, syncStartTime: Date.now() }),
    openWednesday: () => app.SleepSummaryDataSilo.addDataListener({ relativeTime }, () => {}),
    readWednesday: () => app.SleepSummaryDataSilo.getCachedData({ relativeTime }),
    hasSheep: () => app.sleepSheepManager.getState().type === 'ShowSheep',
  };
}

test('killed at any step, a late night still shows where it was looked at too early', async () => {
  await killAtEveryStep({
    prepare() {
      vi.useFakeTimers();
      simulatedPhone.reset({ paired: true });
      simulatedPhone.storage.set('SleepDataLastSyncDate', '2025-06-10T22:00:00+02:00');
      simulatedHealthData.hideHistory('person-maya');
      simulatedHealthData.setSleepComputing({ isStopped: true });
      simulatedHealthData.sendNight('person-maya', '2025-06-11');
    },
    start,
    async run(app) {
      // Lets a run that was cut off notice it. Going on after the next launch would finish the
      // computing too soon, and `check` would no longer open the night while it is half worked
      // out.
      const own = starts;
      await app.sync();
      await pass(1000);
      // The clock belongs to the next run by then.
      if (starts !== own) return;
      finishComputing();
      await pass(15_000);
    },
    async check(app) {
      // If the run was cut off before the computing finished, this reads the night too early. The
      // expectations below hold only once that reading has been replaced.
      app.openWednesday();
      await pass(1000);
      await app.sync();
      await pass(1000);
      finishComputing();
      await pass(15_000);
      expect(app.readWednesday()).toMatchObject({ data: { hasSummaryResponseData: true } });
      expect(app.hasSheep()).toBe(false);
    },
  });
});

test('killed after an edit, it asks about that night, though no sync has changed it', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  simulatedPhone.storage.set('SleepDataLastSyncDate', '2025-06-13T09:00:00+02:00');
  // The second launch is never told of the edit, so the day can reach the question only through
  // what the first one left behind.
  await (await start()).noteEdit('2025-05-20');

  await (await start()).sync();
  await pass(1000);
  const questions = simulatedCloud
    .service('healthData')
    .requests()
    .map(({ body }) => body);
  // The edited night comes first, directly followed by 7 June, six days before the last sync. The
  // text stops without a closing bracket, so later days may follow.
  expect(questions.join()).toContain('"days":["2025-05-20","2025-06-07"');
});

test.each([
  ['by name', () => unpromised.set('left out')],
  [
    'in words of its own',
    () => simulatedHealthData.answerNextWith(QUESTION, { errors: [{ message: 'Not valid' }] }),
  ],
  [
    'without words',
    () =>
      simulatedHealthData.refuseWhere((call) =>
        call.operationName === QUESTION ? 400 : undefined,
      ),
  ],
])(
  'a question that the service refuses %s is asked once, and the night shows',
  async (_, refuse) => {
    vi.useFakeTimers();
    simulatedPhone.reset({ paired: true });
    simulatedHealthData.hideHistory('person-maya');
    simulatedHealthData.sendNight('person-maya', '2025-06-11');
    refuse();
    const app = await start();
    app.openWednesday();
    await app.sync();
    await pass(60_000);
    // A second sync is another occasion to ask, so the single request counted below shows that the
    // refusal still holds.
    await app.sync();
    await pass(60_000);
    expect(app.readWednesday()).toMatchObject({ data: { hasSummaryResponseData: true } });
    const requests = simulatedCloud.service('healthData').requests();
    expect(requests.filter(({ body }) => body.includes(QUESTION))).toHaveLength(1);
  },
);
