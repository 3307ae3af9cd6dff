/*
 * Keeps a timeline of repetitions and pauses for each exercise and watches for a person who has
 * stopped moving. An exercise must be initialized first, then a count of 0 marks its start, and
 * each new count is timed against the entry before it. Counts and pause markers go to the exercise
 * initialized last, while the totals cover all of them. A single timer is shared by all exercises;
 * counts, pauses and the end of the workout cancel it.
 */
import { DateTime } from 'luxon';

import { perfNow, type TaggedLogger } from '#camera-workouts/vocabulary';
import { ONE_SECOND_MS } from '#platform/utilities';

import { ComponentTag } from '../files/ComponentTag';
import type { Timeouts } from '../session/Timeouts';

/** Measures how fast the person repeats each exercise. */
export interface RepetitionStats {
  readonly totalRepsDone: number;
  /** The number of repetitions that the exercises so far have asked for. */
  readonly totalRepsInEncounteredExercises: number;
  readonly totalEncounteredExercises: number;
  readonly readableRepTimes: readonly (readonly [repetition: number | string, at: string])[];
  initializeRepStatsForExercise(
    identity: string,
    name: string,
    initialCount: number,
    repetitionsRequired: number,
  ): void;
  /** Sets a function that is called after 15 seconds without a repetition. */
  setNoRepTimeoutHandler(handler: () => void): void;
  processRepData(identity: string, count: number): void;
  workoutPaused(): void;
  /**
   * With skipsTimeout, the pause still gets its end marker, but no timer runs until a count sets
   * one.
   */
  workoutResumed(skipsTimeout: boolean): void;
  workoutEnded(): void;
}

const NO_REPETITION_TIMEOUT = 15 * ONE_SECOND_MS;

/**
 * The time is a raw perfNow reading, so that differences are exact. It becomes a time of day only
 * for display.
 */
type RepTime = readonly [
  repetition: number | 'PauseStartIndicator' | 'PauseEndIndicator',
  at: number,
];

interface ExerciseStats {
  repetitionsRequired: number;
  /**
   * The latest count and not a number of events, so skipped repetitions are included in the
   * totals.
   */
  lastRepCountReported: number;
  repTimes: RepTime[];
}

/** Converts a reading of `perfNow` to a time of day. */
const toTimeOfDay = (at: number) =>
  DateTime.now()
    .plus(at - perfNow())
    .toFormat('HH:mm:ss');

export function createRepetitionStats({
  logger,
  timeouts,
}: {
  logger: TaggedLogger;
  timeouts: Timeouts;
}): RepetitionStats {
  const log = logger.withTag(ComponentTag.RepMetrics);
  const pastExercisesData: ExerciseStats[] = [];
  let onNoRepetition: (() => void) | undefined;
  // Defined exactly while a timer is running, which lets the functions below use it as their flag.
  let cancelTimeout: (() => void) | undefined;

  const getCurrent = () => pastExercisesData.at(-1);

  function clearTimeout() {
    if (!cancelTimeout) return;
    log.verbose('Clearing no-rep timeout');
    cancelTimeout();
    cancelTimeout = undefined;
  }

  // Never replaces a running timer, so a caller that wants a fresh 15 seconds has to clear the old
  // one first.
  function armTimeout() {
    if (cancelTimeout) {
      log.error('Timeout for no-rep already exists - doing nothing');
      return;
    }
    if (!onNoRepetition) {
      log.error('Callback for no-rep timeout is undefined');
      return;
    }
    log.verbose('Setting no-rep timeout');
    // The handler is fixed when the timer is set. One that is set later takes effect from the next
    // timer on.
    const handler = onNoRepetition;
    const run = () => {
      // The timer has fired, so the flag is reset before the handler runs. Otherwise the next
      // attempt to set a timer would be refused.
      cancelTimeout = undefined;
      handler();
    };
    cancelTimeout = timeouts.setTimeout('noRepTimeoutCancel', run, NO_REPETITION_TIMEOUT);
  }

  function recordRepetition(current: ExerciseStats, identity: string, count: number) {
    const { lastRepCountReported: last, repTimes } = current;
    const [, startedAt] = repTimes.at(-1) ?? [];
    // Without an earlier entry there is no start to measure from, so the repetition isn't
    // recorded. The count of 0 normally supplies that entry.
    if (startedAt === undefined) {
      log.error('repetition count > 0, but the array currentRepStats.repTimes is empty');
      return;
    }
    // A step back by one is accepted too. A jump such as 1 to 3 is only logged, and 3 is still
    // recorded.
    if (Math.abs(count - last) !== 1) {
      log.warn(`rep events differ by more than one [${last}->${count}]`);
    }
    const now = perfNow();
    // The entry before may be a pause marker, so the first repetition after a pause is timed from
    // its end. Resuming and repeating 2 seconds later gives 2000.
    const time = `at: ${toTimeOfDay(now)}, execution time: ${now - startedAt}`;
    log.verbose(`recording rep time [${identity} - ${count}] ${time}`);
    current.lastRepCountReported = count;
    repTimes.push([count, now]);
    armTimeout();
  }

  const sum = (key: 'lastRepCountReported' | 'repetitionsRequired') =>
    pastExercisesData.reduce((total, exercise) => total + exercise[key], 0);

  return {
    get totalRepsDone() {
      return sum('lastRepCountReported');
    },
    get totalRepsInEncounteredExercises() {
      return sum('repetitionsRequired');
    },
    get totalEncounteredExercises() {
      return pastExercisesData.length;
    },
    get readableRepTimes() {
      return (getCurrent()?.repTimes ?? []).map(
        ([repetition, at]) => [repetition, toTimeOfDay(at)] as const,
      );
    },
    initializeRepStatsForExercise(identity, name, initialCount, repetitionsRequired) {
      log.debug(`initializing new stats container for ${name}: [${identity}]`);
      if (initialCount !== 0) log.warn('Initial rep count is not 0');
      // The new entry becomes the current one, and the earlier ones stay for the totals. An
      // initial count other than 0 is included in the repetitions done.
      pastExercisesData.push({
        repetitionsRequired,
        lastRepCountReported: initialCount,
        repTimes: [],
      });
    },
    setNoRepTimeoutHandler(handler) {
      onNoRepetition = handler;
    },
    processRepData(identity, count) {
      // Comes first because both branches below set a new timer, which is refused while the old
      // one runs.
      clearTimeout();
      const current = getCurrent();
      // Counts that arrive before the first exercise is initialized are ignored.
      if (!current) return;
      if (count === 0) {
        // The starting point for the time of the first repetition. A repeated 0 adds another
        // entry, and the time then counts from that.
        current.repTimes.push([0, perfNow()]);
        armTimeout();
      } else if (count !== current.lastRepCountReported) {
        recordRepetition(current, identity, count);
      }
    },
    workoutPaused() {
      log.debug('Adding workout pause marker to rep array');
      // Before the first exercise there is no timeline to mark, but the timer is cleared all the
      // same.
      getCurrent()?.repTimes.push(['PauseStartIndicator', perfNow()]);
      clearTimeout();
    },
    workoutResumed(skipsTimeout) {
      log.debug('Adding workout pause resolved marker to rep array');
      getCurrent()?.repTimes.push(['PauseEndIndicator', perfNow()]);
      if (!skipsTimeout) armTimeout();
    },
    workoutEnded: clearTimeout,
  };
}
