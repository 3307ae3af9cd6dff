import { beforeAll } from 'vitest';

import { sendKeptWorkouts } from '#activity';
import { loadTestWorkout, toCheckInCatalog } from '#camera-workouts/content';
import { mockCheckInCatalog } from '#camera-workouts/samples';
import type { WorkoutCancellation, WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { aiwManifest } from '#manifest/camera-workouts';
import { setClient } from '#platform/media-metadata';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';

import { FlowDirector } from '../director/FlowDirector';
import type { WorkoutStart } from '../director/WorkoutStart';
import { EMPTY_PAGES } from '../engine.fixtures';

export type Sample = 'interactive' | 'checkIn';
export type Result = WorkoutCompletionResult | WorkoutCancellation;

type Callbacks = Pick<WorkoutStart, 'onWorkoutCompleted' | 'onWorkoutCanceled'>;

// This loads the code that the application loads at its start. Otherwise the first workout would
// load it at its end, while fake time continues, and its data would end up on the next workout's
// phone.
beforeAll(async () => {
  simulatedPhone.reset({ signedIn: true });
  await sendKeptWorkouts();
});

async function createStart(sample: Sample, callbacks: Callbacks): Promise<WorkoutStart> {
  const common = { ...callbacks, catalogId: `catalog-${sample}` };
  if (sample === 'checkIn') {
    const workout = toCheckInCatalog(mockCheckInCatalog);
    if (!workout) throw new Error('The sample is no check-in.');
    return { ...common, workoutMode: 'CheckIn', workout };
  }
  return { ...common, workoutMode: 'Interactive', workout: await loadTestWorkout() };
}

/** Starts a sample like the entry page. */
export async function startSample(sample: Sample): Promise<readonly Result[]> {
  const handedBack: Result[] = [];
  const start = await createStart(sample, {
    onWorkoutCompleted: (result) => handedBack.push(result),
    onWorkoutCanceled: (result) => handedBack.push(result),
  });
  FlowDirector.start(start);
  return handedBack;
}

/** Opens an empty entry page, and allows the use of the camera. */
export async function openEntryPage() {
  const view = await renderPages(EMPTY_PAGES, 'AiwIngressPage', undefined, {
    slices: { aiwDomain: aiwManifest },
    beneath: ['Programs'],
  });
  // The window is in landscape, as in a workout.
  resizeWindow({ width: 844, height: 390 });
  setClient();
  simulatedPhone.permissions.set('camera', 'granted');
  return view;
}

export const beginWorkout = async (sample: Sample) => ({
  ...(await openEntryPage()),
  handedBack: await startSample(sample),
});
