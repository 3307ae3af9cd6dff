import * as v from 'valibot';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { keepWorkout, sendKeptWorkouts } from '#activity';
import { CreateInput } from '#biometrics/requests';
import { createStatumState, domainState } from '#camera-workouts/base';
import { takeWorkoutStep, type WorkoutEvent } from '#camera-workouts/rules';
import {
  aiwActionCreators as actions,
  catalogExerciseFromExerciseState,
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
  currentRepCount,
  getAiwState,
  getCurrentExercise,
  type RExperienceState,
} from '#camera-workouts/slice';
import { AiwLogger, type ExerciseTypeId, type RepErrorSeverity } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { myLabsManifest } from '#manifest/programs';
import { Authentication } from '#platform/authentication';
import { loadDao } from '#programs/data';
import { simulatedCloud, simulatedHealthData, simulatedPrograms } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { createTelvoSessionController } from './createTelvoSessionController';

const MAYA = 'person-maya';
const THEO = { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' } as const;
const service = simulatedCloud.service('healthData');
const stored = () => simulatedHealthData.sessionsOf(MAYA);
const writes = () => simulatedHealthData.sessionWritesOf(MAYA).map(({ operation }) => operation);

// Signing needs real time.
const inRealTime = setImmediate;
async function pass(seconds: number) {
  for (let tenth = 0; tenth < 10 * seconds; tenth += 1) {
    await vi.advanceTimersByTimeAsync(100);
    await new Promise((resolve) => void inRealTime(resolve));
  }
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  vi.useFakeTimers({ now: new Date('2025-06-13T10:00:00Z') });
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  domainState.next('active');
});
afterEach(() => domainState.next('inactive'));

/** Creates two rounds of these exercises, with two repetitions each. */
function createExperience(types: ExerciseTypeId[], workoutMode: RExperienceState['workoutMode']) {
  const rounds = ['r0', 'r1'].map((roundId) =>
    createRoundState({
      roundProperties: { roundId },
      exercises: types.map((exerciseTypeId) => {
        const fields = { exerciseId: `${exerciseTypeId}-id`, exerciseTypeId };
        const repetitionsRequired = workoutMode === 'CheckIn' ? 0 : 2;
        const exercise = createCatalogExercise({ ...fields, repetitionsRequired });
        const harder = createCatalogExercise({ ...exercise, exerciseTypeId: 'jump_squat' });
        return createExerciseState({
          adaptationId: `${roundId}-${exerciseTypeId}`,
          adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: harder },
        });
      }),
    }),
  );
  return createExperienceState({
    workoutMode,
    interactiveState: { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] },
  });
}

function take(event: WorkoutEvent) {
  for (const effect of takeWorkoutStep(getAiwState(), event, 0)) {
    if (effect.do === 'dispatch') dispatch(effect.action);
  }
}

/** Does one repetition a second. Its form errors follow it, as on the phone. */
async function repeat(...severities: RepErrorSeverity[]) {
  for (const severity of severities) {
    const { experienceState, eventsState } = getAiwState();
    const exercise = getCurrentExercise(experienceState);
    if (!exercise) throw new Error('The round is over.');
    const { exerciseId, exerciseTypeId, exerciseTag } = catalogExerciseFromExerciseState(exercise);
    const count = currentRepCount(eventsState) + 1;
    dispatch(actions.incrementRepCount(exerciseTag));
    dispatch(actions.setRepetitionCount(count, exerciseId, exerciseTypeId, 0));
    take('counted');
    dispatch(actions.setFormErrors({ UNUSED_TorsoTilt: 0, HeelsOffFloorSquat: severity }));
    await pass(1);
  }
}

/** Does an exercise from the end of its intro to the end of its outro. */
async function exercise(...severities: RepErrorSeverity[]) {
  take('clipsEnded');
  await repeat(...severities);
  take('clipsEnded');
}

function endRound() {
  dispatch(actions.adaptiveAudioCuesEnded());
  take('clipsEnded');
}

async function begin(
  types: ExerciseTypeId[] = ['squat_front', 'pushup'],
  workoutMode: RExperienceState['workoutMode'] = 'Interactive',
) {
  const abortion = new AbortController();
  const statumState = createStatumState({ logger: AiwLogger });
  const analyticsEventLogger = { logInteraction: vi.fn(), logStatusError: vi.fn() };
  const controller = createTelvoSessionController({
    logger: AiwLogger,
    statumState,
    analyticsEventLogger,
    signal: abortion.signal,
  });
  onTestFinished(() => {
    expect(analyticsEventLogger.logStatusError).not.toHaveBeenCalled();
    abortion.abort();
    controller.dispose();
    statumState.dispose();
  });

  dispatch(actions.setExperience(createExperience(types, workoutMode)));
  controller.start('sample-interactive');
  await pass(1);
  dispatch(actions.setExperienceStage('WORKOUT'));
  take('entered');

  return {
    controller,
    analyticsEventLogger,
    /** Ends the workout like the director. */
    async leave() {
      void controller.forceUpdate();
      await vi.dynamicImportSettled();
      await pass(12);
      return stored().at(-1);
    },
  };
}

/**
 * The rounds in the service. Each exercise has the repetitions done, the ones required, and the
 * reported severities with the newest first.
 */
function storedRounds() {
  const { workoutsAIMovementsV2: feature } = v.parse(CreateInput, stored().at(-1));
  return feature?.workoutsAIMovementsV2?.rounds.map(({ exercises }) =>
    exercises.map(({ exercise: name, completedReps, totalReps, errors }) => {
      const lists = Object.values(errors.workoutsAIMovementErrorsInput ?? {});
      const severities = lists
        .flatMap((list) => list ?? [])
        .map(({ severity, repIndex }) => `${repIndex}:${severity}`);
      return [`${name} ${completedReps}/${totalReps}`, ...severities].join(' ');
    }),
  );
}

test('a workout is one session, which grows as it goes on and holds its last repetition', async () => {
  simulatedHealthData.addCameraWorkouts(MAYA, 1);
  const { controller, leave, analyticsEventLogger } = await begin();
  dispatch(actions.setInterrupt('PAUSE'));
  await pass(2);
  dispatch(actions.clearInterrupt());
  expect(controller.getWorkoutStartTime()).toBeUndefined();

  await exercise(2, 0);
  expect(storedRounds()).toEqual([['Squat 2/2 1:2', 'Pushup 0/2']]);
  expect(controller.getWorkoutsAIMovements().overview.status).toBe('Gated');
  await exercise(0, 0);
  dispatch(actions.setExerciseLevel(1, 'r1-squat_front', 'ADVANCED'));
  endRound();
  await exercise(0, 0);
  await exercise(0, 2);
  endRound();
  await leave();

  expect(storedRounds()).toEqual([
    ['Squat 2/2 2:0 1:2', 'Pushup 2/2 2:0 1:0'],
    ['JumpSquat 2/2 2:0 1:0', 'Pushup 2/2 2:2 1:0'],
  ]);
  expect(writes()).toEqual(['create', 'update', 'update', 'update', 'update']);
  expect(stored().at(-1)).toMatchObject({
    id: controller.getSessionId(),
    startTime: '2025-06-13T10:00:03.000Z',
    endTime: '2025-06-13T10:00:10.000Z',
    sessionSubtype: 'Hiit',
    creationType: 'WorkoutsAI',
    labsHealthContentId: 'sample-interactive',
    // The pause was in the introduction.
    activityPause: [],
  });
  // The earlier workout had 77 %.
  expect(controller.getWorkoutsAIMovements()).toMatchObject({
    perfectRepsPercentage: 75,
    overview: { workoutsAIMovementsOverview: { trend: 'Deterioration' } },
  });
  const told = analyticsEventLogger.logInteraction.mock.calls.map(([page, , , , value]) => [
    page,
    value,
  ]);
  expect(told).toEqual([
    ['Squat', '50'],
    ['Pushup', '75'],
    ['JumpSquat', '100'],
    ['EXPERIENCE', '75'],
  ]);
});

test.each(['create', 'update'])(
  'a workout is stored once and whole although the answer to its first %s is lost',
  async (lost) => {
    const { leave } = await begin();
    if (lost === 'create') service.loseAnswer(1);
    await exercise(0, 0);
    if (lost === 'update') service.loseAnswer(1);
    await exercise(0, 0);
    await leave();

    expect(stored()).toHaveLength(1);
    expect(storedRounds()).toEqual([['Squat 2/2 2:0 1:0', 'Pushup 2/2 2:0 1:0']]);
  },
);

test('the last write waits for the one that runs, and leaves nothing out', async () => {
  const { leave } = await begin();
  service.delay(3000);
  await exercise(0, 0);
  take('clipsEnded');
  await repeat(1);
  const session = await leave();

  expect(storedRounds()).toEqual([['Squat 2/2 2:0 1:0', 'Pushup 1/2 1:1']]);
  expect(writes()).toEqual(['create', 'update']);
  expect(session?.version).toBe('2');
});

test('an interrupt after the first write is none of the training, and one after the last repetition no part of it', async () => {
  const { leave } = await begin();
  await exercise(0, 0);
  take('clipsEnded');
  const interrupt = async (type: 'INSUFFICIENT_NETWORK' | 'PAUSE', seconds: number) => {
    dispatch(actions.setInterrupt(type));
    await pass(seconds);
    dispatch(actions.clearInterrupt());
  };
  await interrupt('PAUSE', 30);
  await repeat(0);
  await interrupt('INSUFFICIENT_NETWORK', 20);
  await repeat(0);
  await interrupt('PAUSE', 5);
  expect(await leave()).toMatchObject({
    endTime: '2025-06-13T10:00:54.000Z',
    activityPause: [
      { pauseStartTime: '2025-06-13T10:00:03.000Z', pauseEndTime: '2025-06-13T10:00:33.000Z' },
      { pauseStartTime: '2025-06-13T10:00:34.000Z', pauseEndTime: '2025-06-13T10:00:54.000Z' },
    ],
  });
});

test('what has not changed is not written again, and what the service refused is', async () => {
  const { leave, controller } = await begin();
  await exercise(0, 0);
  await exercise(0, 0);
  await leave();
  const before = writes();
  await leave();
  expect(writes()).toEqual(before);

  endRound();
  service.refuse(503);
  await exercise(0, 0);
  await pass(5);
  service.recover();
  await leave();
  expect(storedRounds()?.[1]).toEqual(['Squat 2/2 2:0 1:0', 'Pushup 0/2']);
  expect(stored()).toMatchObject([{ id: controller.getSessionId() }]);
});

test('a pause stores what has been done since the last write: the phone may end the application', async () => {
  await begin();
  await exercise(0, 0);
  take('clipsEnded');
  await repeat(1);
  expect(storedRounds()?.[0]?.at(-1)).toBe('Pushup 0/2');
  dispatch(actions.setInterrupt('PAUSE'));
  await pass(2);
  expect(storedRounds()?.[0]?.at(-1)).toBe('Pushup 1/2 1:1');
  expect(writes()).toEqual(['create', 'update']);
});

/** Sends the waiting workouts by adding another one. */
async function sendWhatWaits() {
  await keepWorkout({
    id: 'run',
    startTime: '2025-06-13T06:00:00Z',
    endTime: '2025-06-13T06:30:00Z',
    sessionSubtype: 'Running',
    localTimeOffset: 2,
    dataSource: { type: 'Rivuze', identifier: '' },
  });
  void sendKeptWorkouts();
  await pass(10);
}

test('what the service lacks of a workout at its end goes out with the next that waits', async () => {
  const { leave } = await begin();
  await exercise(0, 0);
  take('clipsEnded');
  service.refuse(503);
  await repeat(1);
  await leave();
  expect(storedRounds()?.[0]?.at(-1)).toBe('Pushup 0/2');
  await vi.dynamicImportSettled();
  await pass(5);

  service.recover();
  await sendWhatWaits();
  expect(stored().map(({ id }) => id)).toEqual(['run', expect.any(String)]);
  expect(storedRounds()).toEqual([['Squat 2/2 2:0 1:0', 'Pushup 1/2 1:1']]);
});

test('a program that counts movement hears of the workout at its end', async () => {
  initializeStatumFromManifests({ aiwDomain: aiwManifest, labDomain: myLabsManifest });
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
  simulatedPrograms.start(MAYA, 'program-move-every-day');
  void loadDao('test', 'activeProgramComponentsDao');
  await pass(3);
  const programs = simulatedCloud.service('programs');

  const { leave } = await begin();
  await exercise(0, 0);
  const asked = programs.requests().length;
  await leave();
  expect(programs.requests()).toHaveLength(asked + 1);
});

test('a workout that was hardly begun is not stored', async () => {
  const { leave } = await begin();
  expect(await leave()).toBeUndefined();
  take('clipsEnded');
  await repeat(2);
  expect(await leave()).toBeUndefined();
  expect(stored()).toEqual([]);
});

test.each(['before', 'during'])(
  'whoever becomes current %s the last write gets none of the workout, and its owner has it whole once they are back',
  async (moment) => {
    addPerson('maya', THEO);
    const { controller } = await begin();
    await exercise(0, 0);
    take('clipsEnded');
    await repeat(1);
    if (moment === 'during') {
      service.refuse(503);
      void controller.forceUpdate();
      await pass(1);
    }
    await Authentication.setCurrentPersonId(THEO.id);
    service.recover();
    if (moment === 'before') void controller.forceUpdate();
    await pass(12);
    expect(simulatedHealthData.sessionsOf(THEO.id)).toEqual([]);

    await Authentication.setCurrentPersonId(MAYA);
    await sendWhatWaits();
    expect(storedRounds()).toEqual([['Squat 2/2 2:0 1:0', 'Pushup 1/2 1:1']]);
  },
);

test('a check-in asks for as many repetitions as are done, and knows sides and views as movements', async () => {
  const { controller } = await begin(['squat_front', 'squat_side', 'power_jacks'], 'CheckIn');
  controller.setWorkoutStartTime();
  const start = controller.getWorkoutStartTime();
  for (const severities of [[2, 0, 0], [2]] as const) {
    take('clipsEnded');
    await repeat(...severities);
    take('activePartEnded');
    take('clipsEnded');
  }
  expect(controller.getWorkoutStartTime()).toBe(start);
  const [round] = controller.getWorkoutsAIMovements().rounds;
  expect(round?.exercises).toMatchObject([
    { exercise: 'Squat', completedReps: 4, totalReps: 4 },
    { exercise: 'PowerJack', completedReps: 0, totalReps: 0, errors: { status: 'Gated' } },
  ]);
});
