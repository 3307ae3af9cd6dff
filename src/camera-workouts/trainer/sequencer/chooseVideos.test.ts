import { expect, test } from 'vitest';

import {
  aiwActionCreators,
  getAiwState,
  type CatalogVideo,
  type SequencedVideo,
} from '#camera-workouts/slice';
import { dispatch } from '#core/store';

import { changeSequencingConfig, resetSequencingConfig } from '../cues/sequencingConfig';
import { chooseVideos } from './chooseVideos';
import { shouldEmptyRepsVideoEndNow, endEmptyRepsSooner } from './emptyReps';
import { createClip, fillStore } from './training.fixtures';

const actions = aiwActionCreators;
const entryOf = (catalogVideo: CatalogVideo, durationToPlay = Infinity): SequencedVideo => ({
  catalogVideo,
  durationToPlay,
  cuedAt: 0,
  payload: {},
});

const stageVideos = {
  trainerIntro: createClip('workout_intro'),
  workoutOverviewCard: createClip('workout_overview_card'),
  warmup: createClip('warmup'),
  warmupCompleteCard: createClip('warmup_complete_card'),
  cooldown: createClip('cooldown'),
  cooldownCompleteCard: createClip('cooldown_complete_card'),
  trainerOutro: createClip('workout_outro'),
};

function enter(...changes: Parameters<typeof dispatch>[0][]) {
  fillStore([
    [
      ['good_morning', 3],
      ['pushup', 3],
    ],
    [['jump_squat', 3]],
  ]);
  const roundOutros = [createClip('round_end_card'), createClip('round_end_card')];
  dispatch(
    actions.populateWorkoutVideos({ ftueVideo: createClip('ftue'), stageVideos, roundOutros }),
  );
  for (const change of changes) dispatch(change);
  const { currentVideo, nextVideo } = chooseVideos(getAiwState());
  return [currentVideo?.videoMediaId, nextVideo?.videoMediaId];
}

const { setExerciseStage, setExperienceStage, setRoundStage, setVideosInPlaylist } = actions;
const inWorkout = [setExperienceStage('WORKOUT'), setRoundStage('DO_ROUND')];
const warmup = { videoMediaId: 'warmup', positionMs: 900, catalogVideo: stageVideos.warmup };
const setUpOf = (type: string) => `set_up_first_round ${type} A`;

test.each([
  [
    'the positioning',
    [setExperienceStage('POSITIONING')],
    [undefined, 'workout_intro not_defined A'],
  ],
  [
    'the positioning after an interrupt',
    [setExperienceStage('POSITIONING'), actions.setInterruptedVideo(warmup)],
    [undefined, 'warmup not_defined A'],
  ],
  [
    'the end of the warm-up',
    [setExperienceStage('WARMUP_COMPLETE')],
    ['warmup_complete_card not_defined A', setUpOf('good_morning')],
  ],
  [
    'a card in the place of a clip',
    [setExperienceStage('WARMUP_COMPLETE'), actions.setAnimationCardOverride(true)],
    [undefined, setUpOf('good_morning')],
  ],
  [
    'a clip with another one behind it',
    [
      ...inWorkout,
      setVideosInPlaylist([createClip('breathe'), createClip('rest')].map((clip) => entryOf(clip))),
    ],
    ['breathe not_defined A', 'rest not_defined A'],
  ],
  [
    'a clip that is queued twice',
    [
      ...inWorkout,
      setVideosInPlaylist([createClip('rest'), createClip('rest')].map((clip) => entryOf(clip))),
    ],
    ['rest not_defined A', undefined],
  ],
  [
    'the last clip of an exercise',
    [...inWorkout, setVideosInPlaylist([entryOf(createClip('exercise_outro'))])],
    ['exercise_outro not_defined A', 'set_up_first_round pushup B'],
  ],
  [
    'the last exercise of a round, once all has been played',
    [...inWorkout, setExerciseStage('r0-0', 'DONE'), setExerciseStage('r0-1', 'OUTRO')],
    ['round_end_card not_defined A', setUpOf('jump_squat')],
  ],
  [
    'the end of the last round',
    [setExperienceStage('WORKOUT'), setRoundStage('DONE'), setRoundStage('ROUND_OUTRO')],
    ['round_end_card not_defined A', 'cooldown not_defined A'],
  ],
] as const)('%s shows its clip and loads the next one', (_, changes, expected) => {
  expect(enter(...changes)).toEqual(expected);
});

test('an exercise that is done, without a clip, shows nothing', () => {
  expect(() => enter(...inWorkout, setExerciseStage('r0-0', 'DO_EXERCISE'))).toThrow(
    'Unexpected - no current or next video in chooseVideos',
  );
});

test.each([
  [2, 1.7, false],
  [2, 1.9, true],
  [2, 2.1, true],
  // This cut was missed, so the clip continues to the next end of a repetition.
  [2, 2.4, false],
  [2, 4, true],
  [4, 4.5, true],
  [Infinity, 3.9, false],
])('silent repetitions to be cut at %d s end at %d s: %s', (target, position, isOver) => {
  expect(shouldEmptyRepsVideoEndNow(entryOf(createClip('empty_reps'), target), position)).toBe(
    isOver,
  );
});

test('silent repetitions end with the one that is shown, and at once for an outro', () => {
  const entry = entryOf(createClip('empty_reps'), 4);
  expect(endEmptyRepsSooner(entry, 0.8, false)).toMatchObject({
    durationToPlay: 2,
    specificName: '(2s)*',
  });
  expect(endEmptyRepsSooner(entry, 2.5, false)).toBeUndefined();
  expect(endEmptyRepsSooner(entry, 0.8, true)).toMatchObject({
    durationToPlay: 1.3,
    specificName: '(1.300s)* (fast cut)',
  });
  expect(endEmptyRepsSooner(entry, 1.8, true)).toMatchObject({ durationToPlay: 2 });

  changeSequencingConfig('empty_reps', { cut_to_outro_faster: false });
  expect(endEmptyRepsSooner(entry, 0.8, true)).toMatchObject({ durationToPlay: 2 });
  resetSequencingConfig();
  expect(endEmptyRepsSooner(entry, 0.8, true)).toMatchObject({ durationToPlay: 1.3 });
});
