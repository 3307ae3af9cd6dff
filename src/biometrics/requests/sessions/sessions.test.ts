import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  createMutationWithRetryMetricsClient,
  isVersionConflict,
  manualCreateActivitySession,
  manualDeleteActivitySession,
  manualUpdateActivitySession,
  MutationManualCreateActivitySession,
  StoredSessionSchema,
  type CreateActivitySessionInput,
  type WorkoutsAIMovementsFeature,
} from '../index';

const service = simulatedCloud.service('healthData');
const stored = () => simulatedHealthData.sessionsOf('person-maya');

const RUN: CreateActivitySessionInput = {
  id: 'run',
  startTime: '2025-06-13T06:00:00.000Z',
  endTime: '2025-06-13T06:30:00.000Z',
  sessionSubtype: 'Running',
  localTimeOffset: 2,
  dataSource: { type: 'Rivuze', identifier: '' },
};

const GATED = { status: 'Gated', genericGatedFeature: { reason: 'NotSupported' } } as const;
const OMITTED = {
  status: 'Omitted',
  genericOmittedFeature: { omittedReason: 'UnsupportedByDevice' },
} as const;

const MOVEMENTS: WorkoutsAIMovementsFeature = {
  status: 'Available',
  workoutsAIMovementsV2: {
    rounds: [
      {
        roundIndex: 0,
        exercises: [
          {
            exercise: 'ReverseLeftLungeWithRotation',
            totalReps: 10,
            completedReps: 8,
            errors: {
              status: 'Available',
              workoutsAIMovementErrorsInput: {
                squatWorkoutsAIMovementErrors: null,
                reverseLungeWithRotationWorkoutsAIMovementErrors: [
                  { error: 'KneeTooFar', severity: 2, repIndex: 3 },
                ],
              },
            },
          },
          { exercise: 'Superman', totalReps: 5, completedReps: 5, errors: GATED },
        ],
      },
    ],
    overview: {
      status: 'Available',
      workoutsAIMovementsOverview: { message: 'Well done', trend: 'Improvement' },
    },
    highlight: {
      status: 'Available',
      workoutsAIMovementsHighlight: { exercise: 'Superman', message: 'Steady' },
    },
    focusArea: OMITTED,
    perfectRepsPercentage: 92.3,
  },
};

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
});

test('a session is created, changed and deleted', async () => {
  const { manualCreateActivitySession: created } = await manualCreateActivitySession({
    ...RUN,
    activitySessionOrigin: 'Playback',
    activityPause: [
      { pauseStartTime: '2025-06-13T06:10:00Z', pauseEndTime: '2025-06-13T06:20:00Z' },
    ],
  });
  expect(created).toMatchObject({
    id: 'run',
    creationType: 'Manual',
    sessionSummary: {
      __typename: 'ActivitySessionSummary',
      activitySessionOrigin: 'Playback',
      totalDuration: { amount: 30 * 60_000 },
    },
  });

  const { manualUpdateActivitySession: updated } = await manualUpdateActivitySession({
    ...RUN,
    version: created.version,
    endTime: '2025-06-13T07:00:00.000Z',
  });
  expect(updated.sessionSummary?.sessionScore?.amount).toBeGreaterThan(
    created.sessionSummary?.sessionScore?.amount ?? Infinity,
  );

  const key = { id: 'run', version: updated.version };
  expect(await manualDeleteActivitySession(key)).toMatchObject({
    manualDeleteActivitySession: key,
  });
  expect(stored()).toEqual([]);
});

test.each([manualUpdateActivitySession, manualDeleteActivitySession])(
  'an old version is refused (%#)',
  async (send) => {
    const { version } = (await manualCreateActivitySession(RUN)).manualCreateActivitySession;
    await manualUpdateActivitySession({ ...RUN, version, sessionSubtype: 'Rugby' });

    await expect(send({ ...RUN, version })).rejects.toSatisfy(isVersionConflict);
    expect(stored()).toMatchObject([{ sessionSubtype: 'Rugby' }]);
  },
);

test.each([
  ['ManualCreateActivitySession', manualCreateActivitySession, { data: null }],
  ['ManualUpdateActivitySession', manualUpdateActivitySession, { data: null }],
  ['ManualDeleteActivitySession', manualDeleteActivitySession, { data: null }],
])('%s fails on an answer without data', async (operation, send, body) => {
  simulatedHealthData.answerNextWith(operation, body);
  await expect(send({ ...RUN, version: '1' })).rejects.toThrow(
    'Unexpected empty data from execution result',
  );
});

test('a failure is not tried again, and wrong input is not sent', async () => {
  service.refuse(503);
  await expect(manualCreateActivitySession(RUN)).rejects.toThrow('503');
  await expect(manualCreateActivitySession({ ...RUN, endTime: 'soon' })).rejects.toThrow('endTime');
  expect(service.requests()).toHaveLength(1);
});

test('a retry after a lost answer stores one session', async () => {
  service.loseAnswer(1);
  const outcome = await createMutationWithRetryMetricsClient('LiveWorkout.Create')({
    uniqueMetricsKey: '',
    mutationOptions: {
      mutation: MutationManualCreateActivitySession,
      variables: { activitySession: RUN },
    },
  });
  expect(outcome).toMatchObject({ type: 'Success', retryCount: 1 });
  expect(stored()).toMatchObject([{ id: 'run', version: '1' }]);
});

test.each([MOVEMENTS, OMITTED])(
  'movement results come back as they were sent: $status',
  async (sent) => {
    const data = await manualCreateActivitySession({ ...RUN, workoutsAIMovementsV2: sent });
    expect(data.manualCreateActivitySession.sessionSummary?.workoutsAIMovementsV2).toMatchObject(
      sent,
    );
  },
);

test('a session stands although a part of it is unknown or broken', () => {
  const sessionSummary = {
    __typename: 'ActivitySessionSummary',
    sessionScore: { amount: 12, unit: 'Stars' },
    heartRateGraph: { period: 'Hour' },
  };
  const answer = { ...RUN, version: '1', sessionSubtype: 'Curling', sessionSummary };
  expect(v.parse(StoredSessionSchema, answer)).toMatchObject({
    sessionSubtype: 'Other',
    sessionSummary: { sessionScore: { amount: 12 }, heartRateGraph: null, steps: null },
  });
});
