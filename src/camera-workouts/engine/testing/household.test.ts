import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { storage } from '#camera-workouts/base';
import { getAiwState } from '#camera-workouts/slice';
import { aiwManifest } from '#manifest/camera-workouts';
import { Authentication } from '#platform/authentication';
import { initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { askAsCurrentPerson } from '#platform/persons';
import { simulatedWorkoutIngestion } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { runWorkout } from './runWorkout.fixtures';
import { ALL_COUNTS } from './undisturbed.fixtures';

const MAYA = 'person-maya';
const THEO = 'person-theo';

const uploadsOf = (personId: string) =>
  simulatedWorkoutIngestion.uploadsOf(personId).map(({ itemId }) => itemId);
const countUploads = (personId: string, item: string) =>
  uploadsOf(personId).filter((itemId) => itemId === item).length;

beforeAll(() => aiwManifest.initialize());

/** Maya lives with Theo. She has agreed that films of her exercises are uploaded. */
beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const hasAccessToFeature = async (pool: string) => pool === 'Oroval';
  initializeFeatureGateHandler({ ...featureGateHandler, hasAccessToFeature });
  await Authentication.invalidateTokenCache();
  await storage.prod.isVideoIngestionEnabled.write(true);
});

test('who takes over the phone is a newcomer who has agreed to no film', async () => {
  await runWorkout('interactive');
  expect(getAiwState().profileState.isFirstTimeUser).toBe(false);
  await Authentication.setCurrentPersonId(THEO);
  expect(getAiwState().profileState.isFirstTimeUser).toBe(true);
  await runWorkout('interactive');

  vi.useRealTimers();
  await vi.waitFor(() => {
    for (const person of [MAYA, THEO]) {
      expect(countUploads(person, 'exerciseMetadata')).toBe(ALL_COUNTS.length);
    }
  });
  expect(countUploads(MAYA, 'exerciseVideo')).toBe(ALL_COUNTS.length);
  expect(countUploads(THEO, 'exerciseVideo')).toBe(0);
});

test.each([
  ['a question about somebody else', () => askAsCurrentPerson(THEO, async () => {})],
  ['a change of person', () => Authentication.setCurrentPersonId(THEO)],
])('%s leaves a workout to its owner, and records no further exercise', async (_, change) => {
  const { counts, handedBack } = await runWorkout('interactive', [
    {
      at: { stage: 'WORKOUT', round: 1, exercise: 0, step: 'DO_EXERCISE' },
      happens: () => void change(),
    },
  ]);
  expect(counts).toEqual(ALL_COUNTS);
  expect(handedBack).toMatchObject([{ adhered: true }]);

  vi.useRealTimers();
  await vi.waitFor(() => expect(uploadsOf(MAYA)).toContain('interactivePws'));
  expect(countUploads(MAYA, 'exerciseVideo')).toBe(3);
  expect(uploadsOf(THEO)).toEqual([]);
});
