import { act, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test } from 'vitest';

import { sleep } from '#platform/utilities';
import { simulatedCloud, simulatedHealthData, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, startApplication } from '#simulator/testing';

const { clock, experiments, storage, voice } = simulatedPhone;

beforeEach(() => {
  // By then, Maya has reached a goal, and a card says so.
  clock.set('2025-06-12T15:00');
  simulatedPhone.reset({ onboarded: true });
  clock.set('2025-06-12T15:00');
});

test('a goal that was reached stands on home from the start on, however slow the service is', async () => {
  await startApplication();
  await screen.findByTestId('activity-goal-card');

  simulatedCloud.service('healthData').delay(20_000);
  await restartApplication();
  await screen.findByTestId('activity-goal-card');
  expect(screen.queryByRole('button', { name: 'Updates' })).toBeNull();
});

test.each([
  ['however slow the service is', () => simulatedCloud.service('healthData').delay(20_000)],
  ['without a network', () => simulatedPhone.network.goOffline()],
])("last night's card stands on home at each further start, %s", async (_, hold) => {
  await startApplication();
  await within(await screen.findByTestId('feed-card')).findByText(/^You slept/);

  hold();
  await restartApplication();
  await within(await screen.findByTestId('feed-card')).findByText(/^You slept/);
  expect(screen.queryByRole('button', { name: 'Updates' })).toBeNull();
});

test('a plan that runs has its place above the feed before any service has answered', async () => {
  experiments.setTreatment('QWV_ALPHA_578479', 'T1');
  simulatedRecommendations.start('person-maya');
  await startApplication();
  await screen.findByTestId('pfp-up-next-in-feed');

  for (const service of ['presentation', 'recommendations'] as const) {
    simulatedCloud.service(service).delay(20_000);
  }
  await restartApplication();
  await screen.findByRole('heading', { name: 'Your Fitness Plan' });
  // The card itself may already show, with the last known data.
  screen.getAllByTestId(/^(plan-place-skeleton|pfp-up-next-in-feed)$/);
});

const PLACES = [
  /^(tone-place-skeleton|vbmHomePageTile)$/,
  /^(plan-place-skeleton|pfp-up-next-in-feed)$/,
];

test('who has voice tone and a plan finds both places at the start, and nothing pushes the feed down', async () => {
  experiments.setTreatment('QWV_ALPHA_578479', 'T1');
  voice.enrol({ isAllDay: true });
  simulatedRecommendations.start('person-maya');
  await startApplication();
  await screen.findByTestId('pfp-up-next-in-feed');
  await screen.findByTestId('vbmHomePageTile');
  // The test's browser has no layout, so it sets the heights that a real one would measure.
  storage.set(
    'personRecord:homeHeights',
    '{"personId":"person-maya","value":{"voiceTone.tile":236,"FitnessPlanContent":695}}',
  );
  await waitFor(() =>
    expect(storage.get('personRecord:homeSlots')).toContain('FitnessPlanContent'),
  );

  const firstPlaces = new Promise<boolean[]>((resolve) => {
    const observer = new MutationObserver(() => {
      // This title stands below these places.
      if (!screen.queryByRole('heading', { name: 'Your daily health' })) return;
      resolve(PLACES.map((place) => screen.queryAllByTestId(place).length > 0));
    });
    observer.observe(document.body, { childList: true, subtree: true });
    onTestFinished(() => observer.disconnect());
  });
  for (const service of ['healthData', 'presentation', 'recommendations'] as const) {
    simulatedCloud.service(service).delay(20_000);
  }
  await restartApplication();
  expect(await firstPlaces).toEqual([true, true]);
});

test("a first start brings the day's notable moments with the other cards, and offers no update", async () => {
  simulatedHealthData.addToneDay('person-maya', '2025-06-12');
  await startApplication();
  await screen.findAllByTestId(/^notable-moment-card-test-id/);

  const { steps } = simulatedPhone;
  await waitFor(() => expect(steps.list().join()).toContain('VbmSessionHistory'));
  await act(() => sleep(3000));
  expect(screen.queryByRole('button', { name: 'Updates' })).toBeNull();
});
