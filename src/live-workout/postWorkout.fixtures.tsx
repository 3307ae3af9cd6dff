import { DateTime } from 'luxon';

import { ActivityWorkoutDataSilo } from '#activity/data';
import { usePageParams } from '#core/navigation';
import { ActivitySessionDetailsPageFc } from '#live-workout/details';
import { Authentication } from '#platform/authentication';
import { rivuzePresentationClient } from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { activityPresentationManifest } from './presentationManifest';

const MAYA = 'person-maya';

/** On a busy machine, loading the screens takes longer than a test waits for what is on screen. */
const loadScreens = () =>
  Promise.all([
    import('./post-workout/page/PostWorkoutSummaryPage'),
    import('./post-workout/cards/biometrics/PostWorkoutSummaryEditDeleteButtonCard'),
    import('./post-workout/cards/biometrics/PostWorkoutSummaryHeartRateTrendCard'),
    import('./post-workout/cards/biometrics/PostWorkoutSummaryWorkoutDetailsCard'),
  ]);

/** A person with a band, whose application can read the cards. */
export async function prepareSummary() {
  simulatedPhone.reset({ paired: true });
  await loadScreens();
  ActivityWorkoutDataSilo.clearCache();
  await Authentication.invalidateTokenCache();
  await rivuzePresentationClient.initialize([
    activityPresentationManifest,
    corePresentationManifest,
  ]);
}

/** Half an hour of running on the day before, unless told otherwise. */
export function putWorkout(id: string, fields: object = {}) {
  const startTime = DateTime.fromISO('2025-06-12T18:00').toUTC();
  simulatedHealthData.putSession(MAYA, {
    id,
    startTime: String(startTime.toISO()),
    endTime: String(startTime.plus({ minutes: 30 }).toISO()),
    sessionSubtype: 'Running',
    creationType: 'Manual',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
    ...fields,
  });
}

const OMITTED = { status: 'Omitted', genericOmittedFeature: { omittedReason: 'None' } };

/** The results of ten squats, the third in bad form. */
export const SQUATS = {
  status: 'Available',
  workoutsAIMovementsV2: {
    rounds: [
      {
        roundIndex: 0,
        exercises: [
          {
            exercise: 'Squat',
            totalReps: 12,
            completedReps: 10,
            errors: {
              status: 'Available',
              workoutsAIMovementErrorsInput: {
                squatWorkoutsAIMovementErrors: [{ error: 'Depth', severity: 2, repIndex: 3 }],
              },
            },
          },
        ],
      },
    ],
    overview: OMITTED,
    highlight: OMITTED,
    focusArea: OMITTED,
    perfectRepsPercentage: 90,
  },
};

function WorkoutPage() {
  return <ActivitySessionDetailsPageFc {...usePageParams<'ActivitySessionDetailsPage'>()} />;
}

/** Shows the page of a workout. Unless told otherwise, its caller only knows the id. */
export function showSummary(sessionId: string, known: object = {}) {
  return renderPages(
    { ActivitySessionDetailsPage: { screen: WorkoutPage } },
    'ActivitySessionDetailsPage',
    { sessionId, sessionVersion: '', debugPostWorkoutSummary: true, ...known },
    {
      beneath: ['Activity'],
      otherPages: [
        'InteractiveExerciseInformationPage',
        'MyLabsInteractiveWorkoutDetailPage',
        'MyLabsWorkoutDetailPage',
      ],
    },
  );
}
