import { getMockExperience, loadForDev, MediaResolver } from '#camera-workouts/content';
import type { WorkoutStart } from '#camera-workouts/engine';

type Callbacks = Pick<WorkoutStart, 'onWorkoutCompleted' | 'onWorkoutCanceled'>;

/** A sample workout for developers, with the texts for its page. */
export interface SampleWorkout {
  title: string;
  trainerName: string;
  minutes: number;
  tags: readonly string[];
  description: string;
  markdown: string;
  /** Loads the workout with the present developer's options. */
  load: (callbacks: Callbacks) => Promise<WorkoutStart>;
}

async function loadInteractive(callbacks: Callbacks): Promise<WorkoutStart> {
  const workout = await getMockExperience();
  const { workoutId: catalogId } = workout.workoutProperties;
  return { ...callbacks, workoutMode: 'Interactive', catalogId, workout };
}

async function loadCheckIn(callbacks: Callbacks): Promise<WorkoutStart> {
  const { mockCheckInCatalog: workout } = await loadForDev();
  const { workoutId: catalogId } = workout.workoutProperties;
  return { ...callbacks, workoutMode: 'CheckIn', catalogId, workout };
}

export const SAMPLE_WORKOUTS = {
  interactive: {
    title: 'Full body basics',
    trainerName: 'Lena',
    minutes: 2,
    tags: ['Strength', 'Full body', 'No equipment'],
    description:
      'Your trainer counts with you, corrects your form and finds the level that suits you.',
    markdown: `## What you do

1. Warm up
2. Squats, push-ups and good mornings, in two rounds
3. Cool down

## What you need

- A phone that can stand on the floor
- Three free steps in front of it
`,
    load: loadInteractive,
  },
  checkIn: {
    title: 'Weekly check-in',
    trainerName: 'Lena',
    minutes: 1,
    tags: ['Check-in', 'Full body'],
    description: 'One film from start to finish, to see how you move this week.',
    markdown: `## What you do

- As many squats, push-ups and good mornings as you can while each is shown
`,
    load: loadCheckIn,
  },
} satisfies Readonly<Record<string, SampleWorkout>>;

/** The address of the picture, which both samples share. */
export async function findSampleCover(): Promise<string | undefined> {
  const { workoutThumbnail } = (await loadForDev()).mockCatalogWorkoutJS.workoutProperties;
  if (!workoutThumbnail) return undefined;
  const found = await MediaResolver.resolveImageMediaUris([workoutThumbnail]);
  return found.get(workoutThumbnail)?.hostedUri ?? undefined;
}
