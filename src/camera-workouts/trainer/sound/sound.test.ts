/*
 * Runs workouts against the simulated phone and checks what can be heard at each moment. A test
 * mounts the players with `listen`, changes the store, moves the fake clock, and compares
 * `heard()`, whose entries are a track's file name and its state. The waits are chosen around the
 * six seconds that a packaged sound takes: 7 seconds outlast one, and 13 outlast two. One test
 * skips the players and asks `chooseRoundCuesToPlay` directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { mockCheckInCatalog } from '#camera-workouts/samples';
import {
  aiwActionCreators as actions,
  checkInExperienceOf,
  createExperienceState,
  getAiwState,
  getCurrentRound,
  type RExperienceState,
} from '#camera-workouts/slice';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { createRounds } from '../sequencer/training.fixtures';
import { chooseRoundCuesToPlay } from './chooseRoundCuesToPlay';
import { playChimeSound } from './playChimeSound';
import { createCue, createMusic, listen } from './sound.fixtures';

// The timers must be fake before `listen` creates its services. `void` drops the result, as Vitest
// would call a returned function as a clean-up.
beforeEach(() => void vi.useFakeTimers());

/**
 * Two rounds with four repetitions each: the first round has a successor, and only the first
 * repetition lies outside the last three.
 */
const interactive = (): RExperienceState =>
  createExperienceState({
    interactiveState: {
      rounds: createRounds([[['squat_front', 4]], [['squat_front', 4]]]),
      videosInPlaylist: [],
      videosAlreadyPlayed: [],
    },
  });

/**
 * `map` also passes an index, which `createMusic` ignores because it takes one parameter.
 */
const MUSIC = ['warmup', 'workout', 'cooldown'].map(createMusic);
const { clearInterrupt, setExperienceStage, setInterrupt, setRoundStage } = actions;

test('music crosses over between the stages, goes round, and fades out after the cool-down', async () => {
  const { change, heard, pass } = await listen(interactive(), MUSIC);
  await change(setExperienceStage('TRAINER_INTRO'));
  await change(setExperienceStage('WARMUP'));
  // The collection has a single warm-up piece of six seconds, so after 13 seconds it can only be
  // playing if it was started again.
  await pass(13);
  expect(heard()).toEqual(['warmup playing']);

  await change(setExperienceStage('WORKOUT'));
  // During the crossover both tracks are loaded. Three seconds later the old one must be gone.
  expect(heard()).toEqual(['warmup playing', 'workout playing']);
  await pass(3);
  expect(heard()).toEqual(['workout playing']);

  await change(setExperienceStage('COOLDOWN'));
  await pass(3);
  expect(heard()).toEqual(['cooldown playing']);
  await change(setExperienceStage('COOLDOWN_COMPLETE'));
  await pass(1);
  const [fading] = simulatedPhone.video.players();
  // `ease` falls steeply at first: from 1 to 0, a third of the way leaves 2 ** (-10 / 3), which is
  // about 0.1. The player stays loaded until the fade is over.
  expect(fading?.volume).toBeLessThan(0.1);
  await pass(2);
  expect(heard()).toEqual([]);
});

test('an interrupt pauses the music, and only the latest goes on after it', async () => {
  const { change, heard, pass } = await listen(interactive(), MUSIC);
  await change(setExperienceStage('WARMUP'));
  await pass(2);
  // The new stage and the interrupt come in one batch while the warm-up music plays, so the
  // workout music has to be taken up without being heard.
  await change(setExperienceStage('WORKOUT'), setInterrupt('PAUSE'));
  await pass(30);
  expect(heard()).toEqual(['workout paused']);

  // The end of the interrupt isn't enough here: in the 'LEVELER' stage the music stays paused, and
  // it goes on when the workout stage returns.
  await change(clearInterrupt(), setExperienceStage('LEVELER'));
  expect(heard()).toEqual(['workout paused']);
  await change(setExperienceStage('WORKOUT'));
  expect(heard()).toEqual(['workout playing']);
});

test('music goes on when its players were away', async () => {
  const { change, heard, mount, unmount } = await listen(interactive(), MUSIC);
  await change(setExperienceStage('WARMUP'));
  // Unmounting removes the players but not the audio control, which lives until the test ends and
  // still knows what should play.
  unmount();
  expect(heard()).toEqual([]);
  mount();
  await change();
  expect(heard()).toEqual(['warmup playing']);
});

test('a sound that cannot be loaded is tried ever more slowly, and then never again', async () => {
  // Both pieces are warm-up music and differ only in their media id, so either can be chosen.
  const pieces = [createMusic('warmup'), { ...createMusic('warmup'), mediaId: 'missing' }];
  // A fixed random value makes the choice repeatable. The first expectation shows that it falls on
  // the missing piece.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  const getAddress = (id: string) => (id === 'missing' ? mediaAddresses.clip(id) : `/${id}`);
  const { change, heard, pass } = await listen(interactive(), pieces, getAddress);
  await change(setExperienceStage('WARMUP'));
  await pass(3);
  expect(heard()).toEqual([expect.stringContaining('missing')]);
  await pass(5);
  expect(heard()).toEqual(['warmup playing']);
  // Seven more seconds outlast the working piece, so a next piece is due. The random value is
  // still the same, yet the missing piece doesn't come back.
  await pass(7);
  expect(heard()).toEqual(['warmup playing']);
});

/**
 * The outro stands before the intro on purpose of order: the cues must be heard as intro, change,
 * outro, whatever their place in the collection. The regression cue must stay silent.
 */
const CUES = [
  createCue('adaption_outro'),
  createCue('adaption_progression', 'squat_front', 'squat_front'),
  createCue('adaption_regression', 'squat_front', 'squat_front'),
  createCue('adaption_intro'),
];
/**
 * This is undefined when there's no current round, which neither `true` nor `false` matches.
 */
const areCuesEnded = () =>
  getCurrentRound(getAiwState().experienceState)?.roundOutroDependencies.audioCuesEnded;

test("at a round's end the trainer tells what changes, also after an interrupt", async () => {
  const { change, heard, pass } = await listen(interactive(), CUES);
  await change(setExperienceStage('WORKOUT'));
  // The decision comes in the same turn as the stage, but after it.
  await change(setRoundStage('ROUND_OUTRO'), actions.progressExercise('squat_front'));
  expect(heard()).toEqual(['adaption_intro playing']);

  await pass(7);
  // The intro took six of the seven seconds, so about one second of the progression cue has
  // played. The ten seconds of the pause don't count. Five more seconds complete the cue and start
  // the outro, which needs another six.
  await change(setInterrupt('PAUSE'));
  await pass(10);
  expect(heard()).toEqual(['adaption_progression squat_front squat_front paused']);
  await change(clearInterrupt());
  await pass(5);
  expect(heard()).toEqual(['adaption_outro playing']);
  expect(areCuesEnded()).toBe(false);
  await pass(6);
  expect(areCuesEnded()).toBe(true);
});

// The last case finishes the first of the two rounds, so that the second 'ROUND_OUTRO' belongs to
// the final one.
test.each([
  ['nothing has changed', []],
  ['a sound has no address', [actions.progressExercise('squat_front')]],
  ['it is the last round', [setRoundStage('DONE'), setRoundStage('ROUND_OUTRO')]],
])('the next round waits for no cue when %s', async (_, changes) => {
  const { change, heard } = await listen(interactive(), CUES, () => '');
  await change(setExperienceStage('WORKOUT'));
  await change(setRoundStage('ROUND_OUTRO'), ...changes);
  expect(areCuesEnded()).toBe(true);
  expect(heard()).toEqual([]);
});

test('both sides of an exercise share a cue, and what cannot become harder has none', () => {
  const [round] = createRounds([
    [
      ['lateral_lunge_right', 4],
      ['lateral_lunge_left', 4],
      ['pushup', 4],
    ],
  ]);
  if (!round) throw new Error('There is no round.');
  // Only the push-up is at the 'ADVANCED' level, so it's the one that can't become harder.
  const exercises = round.exercises.map((exercise, index) =>
    index === 2 ? { ...exercise, exerciseLevel: 'ADVANCED' as const } : exercise,
  );
  const types = ['lateral_lunge_right', 'lateral_lunge_left', 'pushup'] as const;
  const cues = types.map((type) => createCue('adaption_progression', type, type));
  // All three exercises progress and each has a cue, but one is chosen: the left lunge shares the
  // right one's, and the push-up has none.
  const chosen = chooseRoundCuesToPlay({ ...round, exercises, progressions: types }, cues);
  expect(chosen).toEqual(cues.slice(0, 1));
});

test('the chime follows a moment after the phone is held right', async () => {
  const { audioControl, heard, pass, timeouts } = await listen(interactive(), []);
  playChimeSound(audioControl, timeouts);
  expect(heard()).toEqual([]);
  // 110 ms is just past the 100 ms that `playChimeSound` waits.
  await pass(0.11);
  expect(heard()).toEqual(['chime.mp3 playing']);
});

test('the last three repetitions of an exercise sound, unless the workout is interrupted', async () => {
  const { change, heard, pass } = await listen(interactive(), []);
  // The sounds are read before the clock moves, so they belong to this repetition. The seven
  // seconds then let a ding end, and the next count starts in silence.
  const count = async (repetition: number) => {
    await change(actions.setRepetitionCount(repetition, 'id', 'squat_front', 0));
    const sounds = heard();
    await pass(7);
    return sounds;
  };
  await change(setExperienceStage('WORKOUT'), setRoundStage('DO_ROUND'));
  expect(await count(1)).toEqual([]);
  expect(await count(2)).toEqual(['ding_sound_6.mp3 playing']);
  await change(setInterrupt('PAUSE'));
  expect(await count(3)).toEqual([]);
  await change(clearInterrupt());
  expect(await count(4)).toEqual(['ding_sound_8.mp3 playing']);
});

test("a check-in has three dings at an exercise's end, and no music", async () => {
  const { change, heard, pass } = await listen(checkInExperienceOf(mockCheckInCatalog), MUSIC);
  await change(setExperienceStage('WORKOUT'));
  const dings: string[] = [];
  // The video goes from 16,000 to 20,750 ms in 20 steps. Ending the players after each step means
  // that a ding is noted only where it starts. Music would show up in the same list.
  for (let position = 16_000; position < 21_000; position += 250) {
    const currentVideoProgressMs = position;
    const progress = { ...getAiwState().eventsState.videoProgressData, currentVideoProgressMs };
    await change(actions.setVideoProgressData(progress));
    if (heard().length > 0) dings.push(`${position} ${heard().join()}`);
    simulatedPhone.video.finish();
    await pass(0.01);
  }
  expect(dings).toEqual([
    '17250 ding_sound_6.mp3 playing',
    '18250 ding_sound_6.mp3 playing',
    '19250 ding_sound_6.mp3 playing',
  ]);
});
