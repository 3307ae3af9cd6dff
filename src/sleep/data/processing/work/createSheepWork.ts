/*
 * Performs the effects that the state machine asks for, and reports results back to it as
 * messages. Through them a trace lists its nights, asks the service about them, loads or marks as
 * stale those that are finished, and asks about the rest after a pause, within a time limit. The
 * closure holds one `followed` record and one timer. Asynchronous steps keep the record they began
 * with, and a new trace replaces it, so late results don't change the nights of its successor.
 */
import { DateTime } from 'luxon';

import type { DiagnosticChannel } from '#connectivity/sync';
import {
  createRelativeTimeDay,
  printRelativeTime,
  type RelativeTime,
} from '#platform/relative-time';
import { createLogger, describeError, ONE_MINUTE_MS, toError } from '#platform/utilities';

import type { EffectOf, SheepEffect } from '../machine/effects';
import {
  dataSiloResultMessage,
  pollingResultErrorMessage,
  pollingResultMessage,
  pollingTimeoutMessage,
  requestCachedSleepStatusSummaryResultsMessage,
  type Polling,
  type SleepSheepMessage,
  type SleepStatusSummaryResult,
} from '../messages';
import { nightsInProcess } from '../nights/nightsInProcess';
import { finishNights, listNightsToFollow, type FollowedNight } from '../nights/nightsToFollow';
import type { SheepSpinnerState } from '../SheepSpinnerState';
import { askForProcessing } from './askForProcessing';
import { readCachedSleepStatusSummary } from './readCachedSleepStatusSummary';
import { dayOf, invalidatePeriods, periodsOf, refreshPeriods } from './refreshNights';
import {
  recordAvailabilityMetrics,
  recordCachedSleepStatusSummaryResultsChange,
} from './scoreDiagnostics';
import { showRecalculationErrorToast } from './showRecalculationErrorToast';

type Send = (message: SleepSheepMessage) => Promise<void>;

const POLLING_LIMIT_MS = 5 * ONE_MINUTE_MS;

const NO_NIGHTS: readonly FollowedNight[] = [];

const log = createLogger('SleepSheepManager');

const getToday = () => createRelativeTimeDay(DateTime.now());

/** What a trace follows. The day is fixed when the trace starts: midnight changes nothing. */
interface Followed {
  readonly today: RelativeTime;
  /** The nights that haven't been shown yet. */
  nights: readonly FollowedNight[];
  /** The nights that the service has named as not finished. */
  inProcess: readonly FollowedNight[];
}

/**
 * Does the work behind the machine's effects. Senders of a message wait until its effects have been
 * performed, so questions, pauses and refreshes go on by themselves.
 */
export function createSheepWork() {
  let followed: Followed = { nights: NO_NIGHTS, today: getToday(), inProcess: NO_NIGHTS };
  let pause: ReturnType<typeof setTimeout> | undefined;

  // Starts a new record instead of changing the old one, because its identity tells traces apart.
  // The nights in process are carried over, so that they don't vanish from pages before the first
  // answer.
  function follow(nights: readonly FollowedNight[]) {
    clearTimeout(pause);
    followed = { nights, today: getToday(), inProcess: followed.inProcess };
  }

  const isTodays = ({ day }: FollowedNight) => day === printRelativeTime(followed.today);

  async function ask(polling: Polling, send: Send) {
    const asked = followed;
    try {
      const result = await askForProcessing(asked.nights);
      const days = [...asked.inProcess.map(({ day }) => day), ...result.daysInProcess];
      // Nights once named stay until they have been dealt with as finished. With the 10th known
      // and a reply that names only the 11th, both remain; a 12th that was never named isn't
      // added. This is set before the message goes out, because `showNights` publishes it with the
      // states that follow.
      asked.inProcess = asked.nights.filter(({ day }) => days.includes(day));
      void send(pollingResultMessage({ polling, result, timestamp: Date.now() }));
    } catch (error) {
      log.warn(`Nobody can tell how far the nights are: ${describeError(error)}`);
      void send(
        pollingResultErrorMessage({ polling, error: toError(error), timestamp: Date.now() }),
      );
    }
  }

  function askAgain({ polling, pauseMs }: EffectOf<'PollForCloudStatusEffect'>, send: Send) {
    // At most one pause is pending, or two chains of questions would run side by side.
    clearTimeout(pause);
    pause = setTimeout(() => {
      const timestamp = Date.now();
      // The limit is checked only when a pause ends, and has to be exceeded: after exactly 300,000
      // ms round 1 is still followed by round 2, a millisecond later by the timeout message.
      const isTimeUp = timestamp - polling.initialPollingStartTime > polling.timeout;
      if (isTimeUp) void send(pollingTimeoutMessage({ polling, timestamp }));
      else void ask({ ...polling, iterationCount: polling.iterationCount + 1 }, send);
    }, pauseMs);
  }

  function recordOutcome(
    syncStartTime: number,
    before: SleepStatusSummaryResult,
    channel: DiagnosticChannel,
  ) {
    const status = readCachedSleepStatusSummary();
    recordCachedSleepStatusSummaryResultsChange(channel, before, status);
    recordAvailabilityMetrics(channel, status, Date.now() - syncStartTime);
  }

  async function showFinishedNights(
    effect: EffectOf<'DataSiloRequestingEffect'>,
    send: Send,
    channel: DiagnosticChannel,
  ) {
    const { polling, daysInProcess, cachedSleepStatusSummary } = effect;
    const trace = followed;
    const isLeft = ({ day }: FollowedNight) => daysInProcess.includes(day);
    const finished = trace.nights.filter((night) => !isLeft(night));

    // Only corrected nights and today's are loaded at once. Others are just marked as stale, and
    // load when a page wants them.
    const wanted = finished.filter((night) => night.editedOn || isTodays(night)).map(dayOf);
    const loaded = await refreshPeriods(wanted);

    // If they differ, another trace has taken the nights over, or another person has come.
    if (followed === trace) {
      // On the first question only corrected nights are left to mark: `updateSleepAfterSync` has
      // marked those that the sync has changed.
      const halfRead =
        polling.iterationCount > 1 ? finished : finished.filter(({ editedOn }) => editedOn);
      // What has just been loaded is left out, or pages would load it twice. A wanted night whose
      // loading failed isn't in `loaded`, and so is marked.
      await invalidatePeriods([...wanted, ...periodsOf(halfRead)], loaded);
      // Comes after the marking has been awaited: an interruption before that leaves the nights
      // unfinished, instead of finished with half-read pages.
      finishNights(finished);
      trace.nights = trace.nights.filter(isLeft);
      trace.inProcess = trace.inProcess.filter(isLeft);
      if (finished.some(isTodays)) {
        recordOutcome(polling.syncStartTime, cachedSleepStatusSummary, channel);
      }
    }
    const areNightsLeft = trace.nights.length > 0;
    void send(dataSiloResultMessage({ polling, areNightsLeft, timestamp: Date.now() }));
  }

  return {
    /** Called with each state of the manager. */
    showNights({ type }: SheepSpinnerState): void {
      if (type === 'NoSheep') followed.inProcess = NO_NIGHTS;
      // Compares the arrays themselves, so a state that changes nothing notifies nobody.
      // `NO_NIGHTS` is one shared array, so a second NoSheep state in a row publishes nothing.
      if (nightsInProcess.getValue() !== followed.inProcess) {
        nightsInProcess.next(followed.inProcess);
      }
    },

    perform(effect: SheepEffect, send: Send, channel: DiagnosticChannel): void {
      switch (effect.type) {
        case 'RequestCachedSleepStatusSumaryResultsEffect': {
          follow(listNightsToFollow());
          const { traceId, syncStartTime } = effect;
          const sleepStatusSummaryResult = readCachedSleepStatusSummary();
          const fields = { traceId, syncStartTime, timestamp: Date.now() };
          void send(
            requestCachedSleepStatusSummaryResultsMessage({ ...fields, sleepStatusSummaryResult }),
          );
          return;
        }
        case 'RequestCloudStatusEffect': {
          const { traceId, syncStartTime, requestTime: initialPollingStartTime } = effect;
          // The count has to start at 1: `showFinishedNights` treats that round differently from
          // later ones.
          const limits = { initialPollingStartTime, iterationCount: 1, timeout: POLLING_LIMIT_MS };
          void ask({ traceId, syncStartTime, ...limits }, send);
          return;
        }
        case 'PollForCloudStatusEffect':
          return askAgain(effect, send);
        case 'DataSiloRequestingEffect':
          return void showFinishedNights(effect, send, channel);
        case 'RequestPollTimeoutEffect':
          // Once today's night has been dealt with as finished, its outcome is already recorded,
          // and recording it here would count it twice.
          if (followed.nights.some(isTodays)) {
            recordOutcome(effect.syncStartTime, effect.cachedSleepStatusSummary, channel);
          }
          return;
        case 'InvalidateNightsEffect':
          return void invalidatePeriods(periodsOf(followed.nights));
        case 'ShowRecalculationErrorEffect':
          return showRecalculationErrorToast();
        case 'ForgetNightsEffect':
          // Besides cancelling the pause, this makes a refresh still under way find another record
          // than its own, so it finishes no nights.
          return follow(NO_NIGHTS);
      }
    },
  };
}
