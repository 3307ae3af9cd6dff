import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { clock, storage } = simulatedPhone;

/** Data as earlier releases stored them, for whoever used the phone. */
const FORMER = {
  'pfp-intake-in-progress': 'true',
  'pfp-latest-intake-step': '"PLAN_INFO"',
  'pfp-body-scan-dismiss': '"2025-06-20T08:00:00.000+02:00"',
  'lab-result-viewed': '["program-1"]',
  GenerateHistoryMostRecentWeek:
    '{"startDate":"2025-06-09T00:00:00.000+02:00","endDate":"2025-06-15T00:00:00.000+02:00"}',
};

test('after an update the person finds what an earlier release has kept', async () => {
  simulatedPhone.reset({ onboarded: true });
  clock.set('2025-06-13T12:00');
  for (const [key, text] of Object.entries(FORMER)) storage.set(key, text);
  const [store, { pfpManifest }, actions, plan, programs, nutrition] = await launch(() =>
    Promise.all([
      import('#core/store'),
      import('#manifest/fitness-plan'),
      import('#fitness-plan/actions'),
      import('#fitness-plan/data'),
      import('#programs/data'),
      import('#nutrition/client'),
    ]),
  );
  store.initializeStatumFromManifests({ pfpDomain: pfpManifest });

  await actions.initializeIsIntakeInProgress();
  expect(store.getState().pfpDomain?.miscFlags.isIntakeInProgress).toBe(true);
  expect(await actions.readLatestIntakeStep()).toBe('PLAN_INFO');
  expect(await plan.isBodyScanReminderDismissed()).toBe(true);
  expect(await programs.getViewedResults()).toEqual(['program-1']);
  const week = await nutrition.generateHistoryClient.getMostRecentGeneratedWeek();
  expect(week?.startDate.toISODate()).toBe('2025-06-09');
  expect(Object.keys(FORMER).filter((key) => storage.get(key) !== null)).toEqual([]);
});
