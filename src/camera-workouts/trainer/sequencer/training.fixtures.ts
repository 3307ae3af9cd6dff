/*
 * Runs the real sequencer and activity monitor against a store filled with made-up rounds and
 * clips, on Vitest's fake clock. The store has to be filled before training starts, and fake
 * timers must be on, as each tick advances them. A tick plays the part of the video player, a
 * repetition that of the camera, and workout events are turned into effects on the store and the
 * sequencer. Tests read the list of shown clips, and end the training to release its services.
 */
import { vi } from 'vitest';

import {
  createDeviceState,
  createMetricClients,
  createStatumState,
  createTimeouts,
  domainState,
  fileSystem,
} from '#camera-workouts/base';
import { takeWorkoutStep, type WorkoutEvent } from '#camera-workouts/rules';
import {
  aiwActionCreators,
  catalogExerciseFromExerciseState,
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
  currentRepCount,
  getAiwState,
  getCurrentExercise,
  getCurrentRound,
  type CatalogVideo,
  type FormErrors,
} from '#camera-workouts/slice';
import {
  AiwLogger,
  perfNow,
  type ExerciseTypeId,
  type VideoAngle,
} from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

import { chooseVideos } from './chooseVideos';
import { createVideoSequencer } from './VideoSequencer';
import { createWorkoutActivityMonitor } from './WorkoutActivityMonitor';

const actions = aiwActionCreators;

/**
 * Creates a clip. Its id consists of its type, its subject, its exercise and its angle. It takes
 * two seconds, or four with silent repetitions.
 */
export function createClip(
  videoType: CatalogVideo['videoType'],
  exerciseTypeId: ExerciseTypeId = 'not_defined',
  angle: VideoAngle = 'A',
  fields: Partial<CatalogVideo> = {},
): CatalogVideo {
  const identifier = fields.identifier ?? '';
  // An empty identifier is left out, as in "rest any_exercise A". The id is also the media id, so
  // clips that agree in all four parts count as the same clip, unless the fields override it.
  const id = [videoType, identifier, exerciseTypeId, angle].filter(Boolean).join(' ');
  return {
    actualName: id,
    descriptiveName: id,
    videoMediaId: id,
    videoM3UMediaId: null,
    videoFirstFrameMediaId: `${id} first`,
    exerciseTypeId,
    instructor: 'Lena',
    videoType,
    identifier,
    variation: 1,
    angle,
    startAngle: angle,
    endAngle: angle,
    ...(videoType === 'empty_reps' && { emptyRepsTimestamps: [2, 4] }),
    ...fields,
  };
}

/**
 * The types for which one clip per angle is enough, with an empty identifier.
 */
const WITHOUT_TITLE = [
  'set_up_first_round',
  'set_up_second_round',
  'set_up_later_rounds',
  'set_up_switch_sides',
  'empty_reps',
  'pace_slow',
  'pace_good',
  'pace_fast',
  'rest',
  'breathe',
  'exercise_outro',
] as const;

/** Creates a clip at two angles. */
export const clipsOf = (type: ExerciseTypeId, repetitions: number): CatalogVideo[] =>
  (['A', 'B'] as const).flatMap((angle) => [
    ...WITHOUT_TITLE.map((videoType) => createClip(videoType, type, angle)),
    createClip('set_up_reps', type, angle, { identifier: `${repetitions}` }),
    createClip('set_up_reps', type, angle, { identifier: `${repetitions + 1}` }),
    createClip('rep_counting', type, angle, { identifier: '2_reps_left' }),
    createClip('form_feedback', type, angle, { identifier: 'RoundedBack' }),
    createClip('form_confirmation', type, angle, { identifier: 'RoundedBack' }),
    createClip('waiting_1', 'any_exercise', angle),
    createClip('waiting_2', 'any_exercise', angle),
    createClip('waiting_3', 'any_exercise', angle),
  ]);

/**
 * The outer list holds the rounds, and each round lists its exercises with their repetitions. Two
 * rounds of one exercise are two inner lists with one pair each.
 */
export type Rounds = readonly (readonly (readonly [ExerciseTypeId, repetitions: number])[])[];

export const createRounds = (rounds: Rounds) =>
  rounds.map((exercises, round) =>
    createRoundState({
      roundProperties: { roundId: `r${round}`, outroVideo: createClip('round_end_card') },
      exercises: exercises.map(([exerciseTypeId, repetitionsRequired], index) => {
        // The round isn't part of this id, so the same exercise with the same repetitions shares
        // it across rounds. The adaptation id tells them apart, as in r0-0 and r1-0.
        const exerciseId = `${exerciseTypeId}-${repetitionsRequired}`;
        const fields = { exerciseId, exerciseTypeId, repetitionsRequired };
        const exercise = createCatalogExercise(fields);
        // Each level gets the same exercise, so the chosen level makes no difference.
        return createExerciseState({
          adaptationId: `r${round}-${index}`,
          adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise },
        });
      }),
    }),
  );

/** Puts a workout with these rounds into the store, together with its clips. */
export function fillStore(
  rounds: Rounds,
  collection = rounds.flat().flatMap(([type, repetitions]) => clipsOf(type, repetitions)),
) {
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  const interactiveState = {
    rounds: createRounds(rounds),
    videosInPlaylist: [],
    videosAlreadyPlayed: [],
  };
  dispatch(actions.setExperience(createExperienceState({ interactiveState })));
  // Each exercise brings its own copies of the waiting clips for any exercise, and a repeated
  // exercise brings all of its clips again. The map keeps one clip for each media id.
  const clips = [...new Map(collection.map((clip) => [clip.videoMediaId, clip])).values()];
  dispatch(actions.setVideoCollections(clips, clips));
  // Without an address, the sequencer's situation would drop the clips as not playable.
  const hosted = clips.map(({ videoMediaId: assetId }) => {
    const asset = {
      assetId,
      hostedUri: `https://${assetId}`,
      localUri: null,
      shouldBeCached: false,
    };
    return [assetId, asset] as const;
  });
  dispatch(actions.updateVideoAssets(new Map(hosted)));
}

/**
 * A clip of two seconds takes eight ticks. Quarters add up without rounding errors, so the
 * position meets a clip's length exactly.
 */
const TICK_SECONDS = 0.25;

/** Plays the clips of a workout's rounds by the clock, and counts the person's repetitions. */
export function startTraining(isInEfficacyStudyControlGroup = false) {
  domainState.next('active');
  const logger = AiwLogger;
  const given = {
    logger,
    timeouts: createTimeouts({ logger }),
    statumState: createStatumState({ logger }),
  };
  const deviceState = createDeviceState({ logger });
  const services = {
    ...given,
    metrics: createMetricClients({ ...given, deviceState, fileSystem }),
  };
  const sequencer = createVideoSequencer(services, isInEfficacyStudyControlGroup);
  const monitor = createWorkoutActivityMonitor({ ...services, videoSequencer: sequencer });

  // Effects are carried out in their given order, and others than these four are ignored. The
  // clips for an introduction are read from the store at that moment, after any earlier dispatch.
  function take(event: WorkoutEvent) {
    for (const effect of takeWorkoutStep(getAiwState(), event, perfNow())) {
      if (effect.do === 'dispatch') dispatch(effect.action);
      if (effect.do === 'startIntro') {
        sequencer.onExerciseIntroStart(
          effect.exercise,
          getAiwState().assets.reducedVideoCollection,
        );
      }
      if (effect.do === 'startOutro') sequencer.onExerciseOutro();
      if (effect.do === 'finishStage') dispatch(actions.setExperienceStage('COOLDOWN'));
    }
  }
  // This closes the loop: when the sequencer reports that its clips have ended, the workout's
  // rules decide what follows.
  sequencer.onExperienceStageVideosEnd = () => take('clipsEnded');

  const shown: string[] = [];
  // Undefined differs from every key, even the empty one, so the first tick always records a clip.
  let playing: string | undefined;
  let position = 0;

  function tick() {
    const { currentVideo, nextVideo } = chooseVideos(getAiwState());
    if (!currentVideo) throw new Error('Nothing is shown.');
    const [entry] = getAiwState().experienceState.interactiveState.videosInPlaylist;
    const isInExercise = getCurrentRound(getAiwState().experienceState)?.roundStage === 'DO_ROUND';
    // The time of queuing is part of the key, so a clip that is queued again counts as a new
    // start. Outside an exercise the key is empty, so a run of clips there is recorded only once,
    // with its first clip.
    const next = isInExercise && entry ? `${entry.cuedAt} ${currentVideo.videoMediaId}` : '';
    if (playing !== next) {
      // Players can't show the same clip twice in a row, so this makes the test fail.
      if (shown.at(-1) === currentVideo.videoMediaId) throw new Error('The clip is shown again.');
      playing = next;
      position = 0;
      shown.push(currentVideo.videoMediaId);
      sequencer.onVideoStarted();
    }
    // Loading takes no time here: a next clip counts as loaded as soon as there is one.
    dispatch(actions.setBackgroundVideoLoaded(nextVideo !== undefined));
    // Timers that are due run before the position moves on, so they still see the clip's previous
    // position.
    vi.advanceTimersByTime(1000 * TICK_SECONDS);
    position += TICK_SECONDS;
    sequencer.currentVideoTime = position;
    const length = currentVideo.videoType === 'empty_reps' ? 4 : 2;
    // The position isn't reset here, but in the next tick, once another clip is current. Silent
    // repetitions last 16 ticks, unless the sequencer cuts them sooner.
    if (position >= length || sequencer.shouldEndVideoNow()) sequencer.onVideoDone();
  }

  const isTraining = () => getAiwState().experienceState.experienceStage === 'WORKOUT';
  const play = (seconds: number) => {
    // One second is four ticks, or fewer if the workout ends before that.
    for (let time = 0; time < seconds && isTraining(); time += TICK_SECONDS) tick();
  };

  function repeat(errors: FormErrors = {}) {
    const { eventsState, experienceState } = getAiwState();
    const exercise = getCurrentExercise(experienceState);
    if (!exercise) throw new Error('There is no exercise.');
    const { exerciseId, exerciseTypeId } = catalogExerciseFromExerciseState(exercise);
    const count = currentRepCount(eventsState) + 1;
    // The store gets the count first, as the sequencer's constraints read it from there. The
    // exercise was looked up before, since the event below may already move the workout on. The
    // form errors are sent even after the last repetition.
    dispatch(actions.setRepetitionCount(count, exerciseId, exerciseTypeId, perfNow()));
    sequencer.onRepCountChanged(count);
    take('counted');
    dispatch(actions.setFormErrors(errors));
    sequencer.onFormErrorsUpdated(errors);
  }

  monitor.startMonitoringActivity();
  // Ticks are only played in this stage, so it has to be set before anything can be shown.
  dispatch(actions.setExperienceStage('WORKOUT'));
  take('entered');

  return {
    sequencer,
    monitor,
    shown,
    play,
    take,
    repeat,
    /** Plays until the exercise has begun, or the workout is over. */
    playIntro() {
      // The stage is read again before each tick, as the ticks are what changes it.
      const getStage = () => getCurrentExercise(getAiwState().experienceState)?.exerciseStage;
      while (isTraining() && getStage() !== 'DO_EXERCISE') tick();
    },
    end() {
      // The monitor goes first, as it was given the sequencer and shouldn't outlive it.
      monitor.dispose();
      sequencer.dispose();
      given.statumState.dispose();
      given.timeouts.dispose();
      domainState.next('inactive');
    },
  };
}
