/*
 * Checks the order of a workout's stages, what each stage waits for, which set-up cards appear,
 * and which music and sounds belong to a moment. Most tests put a workout from `run` into a stage
 * by dispatching actions and then query the rules, which only read the state. The last test also
 * takes workout steps, as sounds and cues depend on the progress within a round.
 */
import { expect, test } from 'vitest';

import {
  ExperienceStage,
  SetupPrecondition,
  WorkoutPrecondition,
} from '#camera-workouts/vocabulary';

import {
  getInstructionsArrayWithMandatoryCards,
  shouldSkipNextPage,
  shouldSkipSetupPages,
} from './instructionCards';
import { actions, checkIn, createInteractive, run } from './rules.fixtures';
import { getMusic, getRepetitionDing, getRoundCues } from './sounds';
import { getNextStage, isWaitingForPreconditions } from './stages';

/**
 * Lists the stages that follow the current one, which isn't included itself. It moves on
 * regardless of preconditions and takes no workout steps.
 */
function followStages(workout: ReturnType<typeof run>, areSetupPagesSkipped: boolean) {
  const stages: string[] = [];
  // Each answer depends on the stage set in the pass before. The loop ends when the last stage has
  // no successor.
  for (
    let next: ExperienceStage | undefined;
    (next = getNextStage(workout.state.experienceState, areSetupPagesSkipped));
  ) {
    stages.push(next);
    workout.dispatch(actions.setExperienceStage(next));
  }
  return stages.join(' ');
}

test('each kind of workout has its stages', () => {
  expect(followStages(run(createInteractive(['pushup']), 'INITIALIZE'), true)).toBe(
    'LEVELER POSITIONING TRAINER_INTRO WORKOUT_OVERVIEW WARMUP WARMUP_COMPLETE WORKOUT ' +
      'COOLDOWN COOLDOWN_COMPLETE TRAINER_OUTRO CONGRATULATION',
  );
  // SETUP_PAGE appears here because of the `false`, not because this is a check-in. What a
  // check-in lacks are WORKOUT_OVERVIEW, WARMUP_COMPLETE and COOLDOWN_COMPLETE.
  expect(followStages(run(checkIn(), 'INITIALIZE'), false)).toBe(
    'SETUP_PAGE LEVELER POSITIONING TRAINER_INTRO WARMUP WORKOUT COOLDOWN TRAINER_OUTRO ' +
      'CONGRATULATION',
  );
});

test('after a way back to the leveler the workout goes on where it was', () => {
  const workout = run(createInteractive(['pushup']));
  // `run` has already put the workout into WORKOUT. Going back mustn't lose that, or TRAINER_INTRO
  // would follow POSITIONING, as it does the first time.
  workout.dispatch(actions.setExperienceStage('LEVELER'));
  workout.dispatch(actions.setExperienceStage('POSITIONING'));

  expect(getNextStage(workout.state.experienceState)).toBe('WORKOUT');
});

test('positioning waits for the set-up alone, the trainer for all', () => {
  const workout = run(createInteractive(['pushup']));
  // Visits the four stages in turn and keeps those that wait. The workout is left in
  // CONGRATULATION, but resolved preconditions stay resolved from one call to the next.
  const waiting = () =>
    (['LEVELER', 'POSITIONING', 'TRAINER_INTRO', 'CONGRATULATION'] as const).filter((stage) => {
      workout.dispatch(actions.setExperienceStage(stage));
      return isWaitingForPreconditions(workout.state.experienceState);
    });
  const resolve = (preconditions: Parameters<typeof actions.resolveWaiPrecondition>[0][]) =>
    workout.dispatch(...preconditions.map(actions.resolveWaiPrecondition));

  expect(waiting()).toEqual(['POSITIONING', 'TRAINER_INTRO']);
  resolve(Object.values(SetupPrecondition));
  expect(waiting()).toEqual(['TRAINER_INTRO']);
  resolve(Object.values(WorkoutPrecondition));
  expect(waiting()).toEqual([]);
  // A precondition can be added after all the others are resolved, and then both stages wait
  // again.
  workout.dispatch(actions.registerWaiPrecondition('PRE_MOCK_CAM_PRECONDITIONS'));
  expect(waiting()).toEqual(['POSITIONING', 'TRAINER_INTRO']);
});

test('the set-up pages are left out when every card would be passed over', () => {
  const workout = run(createInteractive(['pushup']), 'INITIALIZE');
  const changes = [
    actions.setIsFirstTimeUser(false),
    actions.setCameraPermissionStatus('granted'),
    actions.setShowMirroringGuide(false),
    actions.setIsDeviceCompatible(true),
    ...[...Object.values(SetupPrecondition), ...Object.values(WorkoutPrecondition)].map(
      actions.resolveWaiPrecondition,
    ),
  ];
  // The check comes before each change, so the answer has to stay false until the very last
  // precondition is resolved.
  for (const change of changes) {
    expect(shouldSkipSetupPages(workout.state)).toBe(false);
    workout.dispatch(change);
  }
  expect(shouldSkipSetupPages(workout.state)).toBe(true);

  // A single condition that no longer holds is enough to bring the pages back.
  workout.dispatch(actions.setIsDeviceCompatible(false));
  expect(shouldSkipSetupPages(workout.state)).toBe(false);
});

test('a workout without a film for newcomers shows none, once that is known', () => {
  const workout = run(checkIn(), 'SETUP_PAGE');
  // Until the initial assets are resolved, a missing film isn't taken as final, so its card isn't
  // passed over yet.
  expect(shouldSkipNextPage('FTUE_VIDEO', workout.state)).toBe(false);
  workout.dispatch(actions.resolveWaiPrecondition(SetupPrecondition.INITIAL_ASSETS_RESOLVED));
  expect(shouldSkipNextPage('FTUE_VIDEO', workout.state)).toBe(true);
});

// Each row holds the inputs that differ and the cards expected in order. Mandatory instructions
// leave out the film, the device check and the checklist. On a return to the set-up, even the
// mirroring card is absent, although its flag is true.
test.each([
  [{}, 'CAMERA MIRRORING FTUE_VIDEO DEVICE_CHECK UNSUPPORTED_DEVICE FTUE_CHECKLIST LOADING_DATA'],
  [
    { showOnlyMandatoryInstructions: true, skipCompatabilityCheck: false },
    'CAMERA MIRRORING UNSUPPORTED_DEVICE LOADING_DATA',
  ],
  [{ returnToSetupInstructions: true, skipCompatabilityCheck: true }, 'CAMERA FTUE_CHECKLIST'],
])('with %j the cards are %s', (inputs, cards) => {
  // The row's inputs come last, so a row could also override the two flags.
  const all = { loadCameraPermissionPage: true, loadMirroringGuide: true, ...inputs };
  expect(getInstructionsArrayWithMandatoryCards(all).join(' ')).toBe(cards);
});

test('music begins with the trainer, once all is there, and a check-in has none', () => {
  const listen = (workout: ReturnType<typeof run>) =>
    (['POSITIONING', 'TRAINER_INTRO', 'LEVELER', 'COOLDOWN_COMPLETE'] as const).map((stage) => {
      workout.dispatch(actions.setExperienceStage(stage));
      return getMusic(workout.state.experienceState);
    });
  const workout = run(createInteractive(['pushup']));
  // COOLDOWN_COMPLETE would fade the music out with null, but while preconditions are missing
  // nothing is changed.
  expect(listen(workout)).toEqual([undefined, undefined, undefined, undefined]);

  const all = [...Object.values(SetupPrecondition), ...Object.values(WorkoutPrecondition)];
  workout.dispatch(...all.map(actions.resolveWaiPrecondition));
  // Now the values come from the stages' own rules: undefined leaves the music as it is, and null
  // ends it.
  expect(listen(workout)).toEqual([undefined, 'warmup', undefined, null]);

  const film = run(checkIn());
  // Everything is resolved here too, so the undefined values are due to the check-in and not to
  // waiting.
  film.dispatch(...all.map(actions.resolveWaiPrecondition));
  expect(listen(film)).toEqual([undefined, undefined, undefined, undefined]);
});

test('the last three repetitions sound, and a round has cues unless it is the last', () => {
  const workout = run(createInteractive(['pushup'], ['pushup']));
  workout.take('entered');
  workout.take('clipsEnded');
  const dings = [0, 1, 2, 3].map((count) => {
    // Dispatched directly, as `count` would also take the 'counted' step and end the exercise at
    // two. With two required, counts of 1, 2 and 3 leave 1, 0 and -1; the last is silent, as is a
    // count of 0.
    workout.dispatch(actions.setRepetitionCount(count, 'id', 'pushup', 0));
    return getRepetitionDing(workout.state);
  });
  expect(dings).toEqual([null, 'dingSound6', 'dingSound8', null]);

  expect(getRoundCues(workout.state.experienceState)).toBeNull();
  // Skipping the round's only exercise leads to the round's outro, where cues are due.
  workout.take('skipped');
  expect(getRoundCues(workout.state.experienceState)).toBe('play');
  // The round is still in its outro, but cues that have ended mustn't be played again.
  workout.dispatch(actions.adaptiveAudioCuesEnded());
  expect(getRoundCues(workout.state.experienceState)).toBeNull();
  // Goes on to the second round, whose only exercise is then skipped. As this is the last round,
  // its cues are left out.
  workout.take('clipsEnded');
  workout.take('skipped');
  expect(getRoundCues(workout.state.experienceState)).toBe('leaveOut');
});
