/*
 * Turns the store's state and the reports of the video players into orders that tell players what
 * to show, where to start and whether to pause. Changes in the store lead to new orders, while
 * reports update the current showing and can move the workout on, which changes the store again.
 * Both paths end in the same function, which only sends orders that differ from the last ones.
 * Changes that belong together are grouped, so that no half-finished state reaches a player. A
 * timer watches the running clip and loads it again if it stands still.
 */
import { BehaviorSubject } from 'rxjs';

import {
  ComponentTag,
  domainState,
  type PlayerOrders,
  type WorkoutPlayback,
} from '#camera-workouts/base';
import {
  canSkipExercise,
  canSkipVideo,
  getFilmPositionAfterSkip,
  getNextPartStart,
  getRemainingExerciseTime,
  isCardShown,
  isTrainerShown,
  isWaitingForPreconditions,
} from '#camera-workouts/rules';
import {
  aiwActionCreators,
  currentFormErrors,
  currentRepCount,
  getAiwState,
  getCurrentRound,
  isExperienceInterrupted,
} from '#camera-workouts/slice';
import { perfNow } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { describeError, ONE_SECOND_MS } from '#platform/utilities';

import type { TrainerServices } from '../services';
import { chooseShowing, type ChosenShowing, type ShownVideo } from './chooseShowing';
import { createSteps } from './createSteps';

type Services = Pick<
  TrainerServices,
  'fatalError' | 'logger' | 'onFinishedSubFlow' | 'statumState' | 'timeouts' | 'videoSequencer'
>;

/** One showing of a clip, from its first picture to its end, including interrupts. */
interface Showing {
  /**
   * A new key begins a new showing, even if the video is the same.
   */
  key: string;
  video: ShownVideo;
  /**
   * Goes from 'loading' to 'playing', and back to 'loading' when the clip is loaded again. After
   * 'ended', reports about this showing are ignored.
   */
  state: 'loading' | 'playing' | 'failed' | 'ended';
  positionMs: number;
  seekToMs?: number;
  /**
   * Goes up with each new load, so that the orders differ even if the clip and the position don't.
   */
  attempt: number;
  /** The position at which the clip was last loaded again. */
  loadedAnewAtMs?: number;
}

const STANDSTILL_LIMIT = 10 * ONE_SECOND_MS;
/** Without a network, a player fails before the phone reports it, so this waits. */
const FAILURE_DELAY = ONE_SECOND_MS;
/**
 * The shortest time in ms between two stored positions. With reports at 0, 100, 200 and 300 ms,
 * those at 0 and 300 are stored.
 */
const PROGRESS_INTERVAL = 250;

const { setBackgroundVideoLoaded, setInterruptedVideo, setVideoProgressData } = aiwActionCreators;

/**
 * Reads the store at each call, as dispatches in the middle of a function replace the state.
 */
const getExperience = () => getAiwState().experienceState;
const isCheckIn = () => getExperience().workoutMode === 'CheckIn';
const isInterrupted = () => isExperienceInterrupted(getExperience().interruptState.interruptType);
/**
 * One reason is enough to hold the clip, so it only runs on once all of them are gone.
 */
const isHeld = () =>
  isInterrupted() ||
  isWaitingForPreconditions(getExperience()) ||
  !isTrainerShown(getExperience().experienceStage) ||
  domainState.value !== 'active';

/**
 * The parts of an order that are compared by identity to see whether players need a new one.
 */
const ORDERS = ['currentVideo', 'nextVideo', 'isPaused', 'seekToMs', 'attempt'] as const;

export function createWorkoutPlayback(services: Services): WorkoutPlayback {
  const { fatalError, onFinishedSubFlow, statumState, timeouts, videoSequencer } = services;
  const log = services.logger.withTag(ComponentTag.ExperienceVideoPlayer);
  const steps = createSteps(services);
  const orders = new BehaviorSubject<PlayerOrders>({ isPaused: true, attempt: 0 });
  let showing: Showing | undefined;
  let progressStoredAt = -Infinity;
  // A count and not a flag, as groups nest: a dispatch inside one group can trigger a subscription
  // that opens another.
  let changesUnderWay = 0;
  let cancelWatch = () => {};

  /** Groups changes, so that players only get the result. */
  function change(make: () => void) {
    changesUnderWay += 1;
    try {
      make();
    } finally {
      // Only the outermost group gets the count back to 0, so orders given by inner ones do
      // nothing. If `make` throws, the count still drops, as otherwise no orders would ever go out
      // again.
      changesUnderWay -= 1;
    }
    giveOrders();
  }

  function choose(): ChosenShowing {
    try {
      return chooseShowing(getAiwState());
    } catch (error) {
      // Logged only while a clip is still ordered. The empty result then removes that clip, so
      // further state changes don't repeat the message.
      if (orders.value.currentVideo) log.error(`Nothing can be shown: ${describeError(error)}`);
      return {};
    }
  }

  function begin({ key, video }: NonNullable<ChosenShowing['current']>) {
    showing = { key, video, state: 'loading', positionMs: 0, attempt: 0 };
    // Lets the new clip store its first position at once, whatever the time since the last one.
    progressStoredAt = -Infinity;
    // The stored interrupt belongs to the showing before, and its position would be wrong for this
    // clip.
    if (getAiwState().eventsState.interruptedVideo) dispatch(setInterruptedVideo(undefined));
  }

  /** Keeps the clip's position, so that it continues there even if its player is gone. */
  function hold({ video, positionMs }: Showing) {
    // Done for every kind of hold, while only a real interrupt also goes into the store.
    jumpTo(positionMs);
    if (!isInterrupted()) return;
    const { videoMediaId } = video;
    const catalogVideo = 'videoType' in video ? video : undefined;
    dispatch(setInterruptedVideo({ videoMediaId, positionMs, catalogVideo }));
  }

  function jumpTo(positionMs: number) {
    // Only notes the jump. Players hear of it with the next orders, so callers have to give these
    // afterwards.
    if (showing) showing = { ...showing, positionMs, seekToMs: positionMs };
  }

  function giveOrders() {
    if (changesUnderWay > 0) return;
    const { current, nextVideo } = choose();
    // Has to come before the hold, so that a clip that changes at the moment of a pause is held at
    // its own start and not at the position of the old one.
    if (current && current.key !== showing?.key) begin(current);
    const isPaused = isHeld();
    // Only the step from running to paused counts. Further changes during the pause don't store
    // the position again.
    if (showing && isPaused && !orders.value.isPaused) hold(showing);

    // Takes the video from the showing and not from the choice, as a check-in's choice is a new
    // object each time and would look like a change.
    const { video: currentVideo, seekToMs, attempt = 0 } = (current && showing) ?? {};
    const next = { currentVideo, nextVideo, isPaused, seekToMs, attempt };
    const { eventsState } = getAiwState();
    const isNextKept = nextVideo?.videoMediaId === orders.value.nextVideo?.videoMediaId;
    // The flag was about the previous next clip, so it can't hold for another one.
    if (!isNextKept && eventsState.backgroundVideoLoaded) {
      dispatch(setBackgroundVideoLoaded(false));
    }
    // Returning here also leaves the timer alone, so that frequent state changes can't keep
    // putting off the check for a standstill.
    if (ORDERS.every((order) => next[order] === orders.value[order])) return;
    orders.next(next);
    // Comes after the new orders are out, as it reads from them whether a clip runs.
    watch();
  }

  /** The current showing. Undefined if the report is about an earlier one. */
  function getPlaying(videoMediaId: string): Showing | undefined {
    const isMeant = orders.value.currentVideo?.videoMediaId === videoMediaId;
    return isMeant && showing?.state !== 'ended' ? showing : undefined;
  }

  function watch() {
    // At most one timer runs, and none while the clip is paused, as standing still is right then.
    cancelWatch();
    if (!orders.value.currentVideo || orders.value.isPaused) return;
    const delay = showing?.state === 'failed' ? FAILURE_DELAY : STANDSTILL_LIMIT;
    cancelWatch = timeouts.setTimeout('clip stands still', loadAnew, delay);
  }

  /** Loads the clip again, but only once at the same position. */
  function loadAnew() {
    if (!showing || showing.state === 'ended') return;
    const { attempt, loadedAnewAtMs = -Infinity, positionMs, video } = showing;
    // After a reload at 4000 ms, another standstill up to 5000 ms gives up, while one at 5200 ms
    // reloads again. The first time the limit is -Infinity, so a clip gets at least one new
    // attempt.
    if (positionMs <= loadedAnewAtMs + ONE_SECOND_MS) {
      log.error(`${video.videoMediaId} can't be played on from ${positionMs} ms`);
      giveUp(video.videoMediaId);
      return;
    }
    log.warn(`Loading ${video.videoMediaId} anew from ${positionMs} ms`);
    // Comes first, so that the copy below includes the position to seek to.
    jumpTo(positionMs);
    showing = { ...showing, state: 'loading', attempt: attempt + 1, loadedAnewAtMs: positionMs };
    giveOrders();
  }

  /**
   * Gives up on a clip. An interactive workout continues with the next one. A check-in ends, as it
   * only has this video.
   */
  function giveUp(videoMediaId: string) {
    const { experienceStage } = getExperience();
    if (isCheckIn()) fatalError.onError(experienceStage, 'FILM_PLAYBACK', videoMediaId);
    else end();
  }

  function end() {
    // Marked before anything else happens, so that a late report or timer can't end the same
    // showing twice.
    if (showing) showing = { ...showing, state: 'ended' };
    const { experienceStage } = getExperience();
    change(() => {
      // Infinity makes everything due that is left in the film.
      if (isCheckIn()) steps.followFilmTo(Infinity);
      else if (experienceStage === 'WORKOUT') videoSequencer.onVideoDone();
      else onFinishedSubFlow(experienceStage);
    });
  }

  function storeProgress(currentVideoProgressMs: number, currentVideoLengthMs: number) {
    const now = perfNow();
    if (now - progressStoredAt < PROGRESS_INTERVAL) return;
    progressStoredAt = now;
    const { checkInState } = getExperience();
    // Only a check-in's film holds exercises at known positions, so interactive clips store 0.
    const remainingTimeForCurrentVideo = isCheckIn()
      ? getRemainingExerciseTime(checkInState, currentVideoProgressMs)
      : 0;
    const progress = { currentVideoProgressMs, currentVideoLengthMs, remainingTimeForCurrentVideo };
    dispatch(setVideoProgressData(progress));
  }

  const take = (event: Parameters<typeof steps.take>[0]) => change(() => steps.take(event));

  // The sequencer calls this when the clips of a stage are done, which moves the workout's rounds
  // on.
  videoSequencer.onExperienceStageVideosEnd = () => take('clipsEnded');
  const subscriptions = [
    statumState.subscribeWith(
      'Playback.Stage',
      ({ experienceState }) => experienceState.experienceStage,
      (stage) => {
        if (stage === 'WORKOUT') take('entered');
      },
    ),
    statumState.subscribeWith(
      'Playback.Repetitions',
      ({ eventsState }) => eventsState.ame.workoutReps.length,
      (_, { eventsState }) =>
        change(() => {
          // The sequencer learns the new count before the step is taken, as that step may already
          // change what shows.
          if (!isCheckIn()) videoSequencer.onRepCountChanged(currentRepCount(eventsState));
          steps.take('counted');
        }),
    ),
    statumState.subscribeWith(
      'Playback.FormErrors',
      ({ eventsState }) => currentFormErrors(eventsState),
      (errors) =>
        change(() => {
          if (!isCheckIn()) videoSequencer.onFormErrorsUpdated(errors);
        }),
    ),
    statumState.subscribeWith(
      'Playback.Cues',
      ({ experienceState }) =>
        getCurrentRound(experienceState)?.roundOutroDependencies.audioCuesEnded === true,
      (areEnded) => {
        // Also runs when the value goes back to false, such as in a new round, which must not
        // count as an end.
        if (areEnded) take('cuesEnded');
      },
    ),
    // This subscription comes last, as the others change what shows.
    statumState.subscribeWith(
      'Playback.Orders',
      (state) => state,
      giveOrders,
      (before, now) =>
        before.experienceState !== now.experienceState ||
        before.generalState !== now.generalState ||
        before.assets !== now.assets,
    ),
  ];
  // The domain state is outside the store but can hold the clip, so it needs its own subscription.
  const ofDomain = domainState.subscribe(giveOrders);

  return {
    orders,

    onStarted(videoMediaId) {
      const playing = getPlaying(videoMediaId);
      if (playing?.state !== 'loading') return;
      showing = { ...playing, state: 'playing' };
      // A reloaded clip has an attempt above 0 and isn't reported again, so the sequencer hears of
      // one start per showing.
      if (!isCheckIn() && playing.attempt === 0) change(videoSequencer.onVideoStarted);
    },

    onProgress(videoMediaId, positionMs, lengthMs) {
      const playing = getPlaying(videoMediaId);
      // Reports during a pause are dropped, as they could overwrite the position that was kept.
      if (!playing || orders.value.isPaused) return;
      const hasMoved = positionMs !== playing.positionMs;
      showing = { ...playing, positionMs };
      // Only movement restarts the timer. A player that keeps reporting the same position runs
      // into the limit.
      if (hasMoved) watch();
      storeProgress(positionMs, lengthMs);
      if (isCheckIn()) {
        change(() => steps.followFilmTo(positionMs));
        return;
      }
      // Set before the sequencer is asked below, as the time is in seconds there and in
      // milliseconds here.
      videoSequencer.currentVideoTime = positionMs / ONE_SECOND_MS;
      const [queued] = getExperience().interactiveState.videosInPlaylist;
      // Only a clip at the front of the playlist can be cut short.
      if (queued?.catalogVideo === playing.video && videoSequencer.shouldEndVideoNow()) end();
    },

    onEnded(videoMediaId) {
      if (getPlaying(videoMediaId)) end();
    },

    onFailed(videoMediaId) {
      const playing = getPlaying(videoMediaId);
      if (!playing) return;
      // Doesn't reload at once: the timer now uses the short delay, and a pause that comes in the
      // meantime cancels it. When the clip runs again, the state is still 'failed', so the delay
      // starts anew.
      showing = { ...playing, state: 'failed' };
      watch();
    },

    onNextLoaded(videoMediaId) {
      // A report about a clip that is no longer next is ignored.
      const isMeant = orders.value.nextVideo?.videoMediaId === videoMediaId;
      if (isMeant) dispatch(setBackgroundVideoLoaded(true));
    },

    onCardEnded() {
      const { experienceStage } = getExperience();
      if (isCardShown(experienceStage, getAiwState())) onFinishedSubFlow(experienceStage);
    },

    skipVideo() {
      if (!canSkipVideo(getAiwState()) || !showing) return;
      const { checkInState } = getExperience();
      const nextPart = isCheckIn() && getNextPartStart(checkInState, showing.positionMs);
      // Interactive clips simply end. A check-in does so only if no further part follows, and
      // otherwise jumps within its film.
      if (!nextPart) {
        end();
        return;
      }
      // The jump is noted before the steps run, so the orders at the end of the group carry the
      // new position.
      jumpTo(nextPart);
      change(() => steps.followFilmTo(nextPart));
    },

    skipExercise() {
      if (!canSkipExercise(getExperience())) return;
      change(() => {
        steps.take('skipped');
        // The position depends on the state after the skip, so the step has to come first. Both
        // are in one group, so players get a single order.
        if (isCheckIn()) jumpTo(getFilmPositionAfterSkip(getAiwState()));
      });
    },

    dispose() {
      log.info('Disposing WorkoutPlayback');
      // Everything that could give orders stops before the stream of orders is completed.
      for (const stop of subscriptions) stop();
      ofDomain.unsubscribe();
      cancelWatch();
      orders.complete();
    },
  };
}
