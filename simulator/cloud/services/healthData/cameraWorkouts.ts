/*
 * Fills a person's session store with made-up camera workouts, from the newest to the oldest. The
 * place in the series sets both the date and the share of failed repetitions, from which the
 * mistakes and the percentage follow. Since findSession is asked before putSession, a repeated
 * call on the same day with the same count adds nothing.
 */
import { DateTime } from 'luxon';

import { mockCatalogWorkoutJS } from '#camera-workouts/samples';

import { findSession, putSession } from './sessionStore';

const DAYS = 90;
const MINUTES = 12;
const OTHER_WORKOUT = 'sample-of-another-trainer';

const AVAILABLE = { status: 'Available' } as const;

/** The movements of each of the two rounds, with the mistake that is made at first. */
const MOVEMENTS = [
  {
    exercise: 'Squat',
    repetitions: 5,
    list: 'squatWorkoutsAIMovementErrors',
    error: 'KneeInsideMidlineOfFoot',
  },
  {
    exercise: 'Pushup',
    repetitions: 4,
    list: 'pushupWorkoutsAIMovementErrors',
    error: 'IncompleteDescent',
  },
  {
    exercise: 'GoodMorning',
    repetitions: 4,
    list: 'goodMorningWorkoutsAIMovementErrors',
    error: 'RoundedBack',
  },
] as const;

/** `clumsiness` is the share of the repetitions that went wrong. */
function createMovements(clumsiness: number) {
  const exercises = MOVEMENTS.map(({ exercise, repetitions, list, error }) => {
    // The mistakes fall on the first repetitions, numbered from 1. For squats, a clumsiness of
    // 0.25 gives Math.round(1.25), so 1 mistake.
    const errors = Array.from({ length: Math.round(clumsiness * repetitions) }, (_, index) => ({
      error,
      severity: 2,
      repIndex: index + 1,
    }));
    // The errors go out with the highest repIndex first, so their order isn't that of the
    // repetitions.
    return {
      exercise,
      totalReps: repetitions,
      completedReps: repetitions,
      errors: { ...AVAILABLE, workoutsAIMovementErrorsInput: { [list]: errors.toReversed() } },
    };
  });
  const all = MOVEMENTS.reduce((sum, { repetitions }) => sum + repetitions, 0);
  // Rounds per exercise, as the error lists do, so that the percentage agrees with them. Both
  // rounds are alike, so one is enough: at 0.25, 3 of 13 repetitions go wrong, which makes 77.
  const wrong = MOVEMENTS.reduce(
    (sum, { repetitions }) => sum + Math.round(clumsiness * repetitions),
    0,
  );
  return {
    rounds: [0, 1].map((roundIndex) => ({ roundIndex, exercises })),
    overview: {
      ...AVAILABLE,
      workoutsAIMovementsOverview: { message: 'You kept going.', trend: 'Improvement' },
    },
    highlight: {
      ...AVAILABLE,
      workoutsAIMovementsHighlight: { exercise: 'GoodMorning', message: 'Your back was straight.' },
    },
    focusArea: {
      ...AVAILABLE,
      workoutsAIMovementsFocusArea: {
        exercise: 'Squat',
        message: 'Your knees turned in. Things to remember: push them outwards.',
      },
    },
    perfectRepsPercentage: Math.round(100 * (1 - wrong / all)),
  };
}

/**
 * Adds camera workouts, as if the person had trained before the camera for 90 days, up to
 * yesterday, with better form each time. Every third workout is another one than the sample.
 */
export function addCameraWorkouts(personId: string, count = 18): void {
  const yesterday = DateTime.now()
    .minus({ days: 1 })
    .set({ hour: 7, minute: 0, second: 0, millisecond: 0 });

  for (let place = 0; place < count; place += 1) {
    // Spreads the workouts over the days whatever the count: of 18, place 1 is 4 days before
    // yesterday and place 17 is 84. DAYS - 1 keeps the oldest within 90 days of today.
    const start = yesterday.minus({ days: Math.floor((place * (DAYS - 1)) / count) });
    // The date is part of the id, so a call on a later day adds a new series beside the old one.
    const id = `camera-workout-${start.toFormat('yyyy-MM-dd')}-${place}`;
    if (findSession(personId, id)) continue;

    // The times are in UTC and the offset is in hours, while luxon counts it in minutes: 330
    // becomes 5.5.
    putSession(personId, {
      id,
      startTime: start.toUTC().toISO(),
      endTime: start.plus({ minutes: MINUTES }).toUTC().toISO(),
      sessionSubtype: 'Hiit',
      localTimeOffset: start.offset / 60,
      dataSource: { type: 'Rivuze', identifier: '' },
      creationType: 'WorkoutsAI',
      labsHealthContentId:
        place % 3 === 2 ? OTHER_WORKOUT : mockCatalogWorkoutJS.workoutProperties.workoutId,
      workoutsAIMovementsV2: {
        ...AVAILABLE,
        workoutsAIMovementsV2: createMovements(0.25 + (0.5 * place) / count),
      },
    });
  }
}
