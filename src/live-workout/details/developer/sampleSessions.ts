import {
  available,
  parseActivityWorkoutSessionVerbose,
  type ActivityWorkoutSchemaData,
  type ActivityWorkoutSession,
} from '#activity/data';
import type { WorkoutsAIMovementsFeature } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';
import { ONE_MINUTE_MS } from '#platform/utilities';

const AVAILABLE = { status: 'Available' } as const;

/** Creates a workout of three quarters of an hour. */
function createSample(
  sessionSubtype: SessionSubtype,
  figures: Partial<ActivityWorkoutSession>,
): ActivityWorkoutSchemaData {
  const session = parseActivityWorkoutSessionVerbose(
    true,
    `sample/${sessionSubtype}`,
    null,
    '2025-06-13T10:00',
    '2025-06-13T10:45',
    '1',
    sessionSubtype,
    'Automatic',
  );
  if (!session) throw new Error('The sample has no start.');

  return {
    session: {
      ...session,
      startTime: null,
      endTime: null,
      intenseActivityDuration: available(4 * ONE_MINUTE_MS),
      moderateActivityDuration: available(26 * ONE_MINUTE_MS),
      lightActivityDuration: available(15 * ONE_MINUTE_MS),
      steps: available(4870),
      calories: available(214),
      maxHeartRate: available(148),
      averageHeartRate: available(117),
      ...figures,
    },
    birthdate: null,
    gender: null,
  };
}

const WITH_INSIGHTS: WorkoutsAIMovementsFeature = {
  ...AVAILABLE,
  workoutsAIMovementsV2: {
    rounds: [
      {
        roundIndex: 0,
        exercises: [
          {
            exercise: 'Squat',
            totalReps: 12,
            completedReps: 12,
            errors: {
              ...AVAILABLE,
              workoutsAIMovementErrorsInput: {
                squatWorkoutsAIMovementErrors: [
                  { error: 'HeelsOffFloorSquat', severity: 2, repIndex: 3 },
                  { error: 'HeelsOffFloorSquat', severity: 3, repIndex: 7 },
                ],
              },
            },
          },
          {
            exercise: 'JumpingJack',
            totalReps: 20,
            completedReps: 18,
            errors: { status: 'Omitted' },
          },
        ],
      },
    ],
    overview: {
      ...AVAILABLE,
      workoutsAIMovementsOverview: { message: 'Strong to the end.', trend: 'Improvement' },
    },
    highlight: {
      ...AVAILABLE,
      workoutsAIMovementsHighlight: { exercise: 'JumpingJack', message: 'Quick and light.' },
    },
    focusArea: {
      ...AVAILABLE,
      workoutsAIMovementsFocusArea: { exercise: 'Squat', message: 'Keep your heels down.' },
    },
    perfectRepsPercentage: 83,
  },
};

export const mockWorkoutSchemaDataWithDistance = createSample('Walking', {
  distance: available(3400),
  pace: available(13.2),
  speed: available(1.26),
});

export const mockWorkoutSchemaDataWithoutDistance = createSample('Walking', {});

export const mockSessionWithInteractiveWorkoutInsights = createSample('Hiit', {
  workoutsAIMovementsV2: WITH_INSIGHTS,
});
