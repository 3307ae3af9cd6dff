import { act, screen } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { openPage, startApplication, startOnEmptyHome } from '#simulator/testing';

import { FIRST_PAGES } from './firstPages.fixtures';
import { setUpPhone } from './setUp.fixtures';

const MAYA = 'person-maya';

const SYNCING = { name: 'Syncing' };

describe.each(['left out', 'null', 'unknown'] as const)(
  'what nobody has promised is %s',
  (form) => {
    test.each(FIRST_PAGES)('$page', async ({ page, params, prepare, shows }) => {
      simulatedPhone.reset({ paired: true });
      prepare?.();
      unpromised.set(form);
      await startOnEmptyHome();

      await openPage(page, params);
      await vi.waitFor(() => expect(document.body.textContent).toMatch(shows));
    });

    test('a live workout is stored, and the band leaves its training', async () => {
      simulatedPhone.reset({ paired: true });
      unpromised.set(form);
      await startOnEmptyHome();
      const { singletonLiveWorkoutApiManager: workouts } = await import('#live-workout/engine');
      const exercise = () => simulatedPhone.band.state().states.ExerciseProfile;

      workouts.startLiveWorkout('Running', 'ActivityDomain');
      await vi.waitFor(() => expect(exercise()).not.toBe(0));
      simulatedPhone.clock.jump(30 * 60_000);
      const end = Date.now();
      await workouts.stopLiveWorkout();

      await vi.waitFor(() => expect(exercise()).toBe(0));
      const [stored] = simulatedHealthData.sessionsOf(MAYA);
      expect(Date.parse(stored?.endTime ?? '')).toBeGreaterThanOrEqual(end);
    });

    test('home has the cards that the services place there', async () => {
      simulatedPhone.reset({ paired: true });
      unpromised.set(form);
      await startApplication();
      for (const card of ['Your heart rate, on gym equipment', 'Your active weeks']) {
        await screen.findByText(card);
      }
    });

    test('a new phone is set up', async () => {
      unpromised.set(form);
      expect((await setUpPhone()).end).toBe('Home');
      expect(simulatedPhone.band.isPaired()).toBe(true);
    });

    test('a pull brings home what the band has recorded', async () => {
      simulatedPhone.reset({ paired: true });
      unpromised.set(form);
      await startApplication();
      await screen.findByText('4,246');
      await vi.waitFor(() => expect(screen.queryByRole('progressbar', SYNCING)).toBeNull());

      simulatedPhone.band.record({ minutes: 60 });
      const sync = await import('#connectivity/sync-state');
      const pull = sync.pullToRefreshMessage(Date.now());
      act(() => sync.registerForSyncManager(({ send }) => send(pull)));

      await screen.findByRole('progressbar', SYNCING);
      await screen.findByText('4,846');
      await vi.waitFor(() => expect(screen.queryByRole('progressbar', SYNCING)).toBeNull());
    });
  },
);
