import { DateTime } from 'luxon';

import type { DiagnosticChannel } from '#connectivity/sync';
import {
  createRelativeTime,
  createRelativeTimeDay,
  type RelativeTime,
} from '#platform/relative-time';
import {
  createLogger,
  describeError,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  toError,
} from '#platform/utilities';

import type { EffectOf, SheepEffect } from '../machine/effects';
import {
  dataSiloResultMessage,
  pollingResultErrorMessage,
  pollingResultMessage,
  pollingTimeoutMessage,
  requestCachedSleepStatusSummaryResultsMessage,
  type SleepSheepMessage,
} from '../messages';
import { nightsInProcess } from '../nights/nightsInProcess';
import {
  finishNights,
  getUnfinishedNights,
  type UnfinishedNight,
} from '../nights/unfinishedNights';
import type { SheepSpinnerState } from '../SheepSpinnerState';
import { askForProcessing } from './askForProcessing';
import { readCachedSleepStatusSummary } from './readCachedSleepStatusSummary';
import { invalidatePeriods, periodsOf, refreshPeriods } from './refreshNights';
import {
  recordAvailabilityMetrics,
  recordCachedSleepStatusSummaryResultsChange,
} from './scoreDiagnostics';
import { showRecalculationErrorToast } from './showRecalculationErrorToast';

type Send = (message: SleepSheepMessage) => Promise<void>;

const PAUSE_MS = 5 * ONE_SECOND_MS;
const POLLING_LIMIT_MS = 5 * ONE_MINUTE_MS;

const NO_NIGHTS: readonly UnfinishedNight[] = [];

const log = createLogger('SleepSheepManager');

const getToday = () => createRelativeTimeDay(DateTime.now());

/** What a trace is about. Nights and day are fixed when it's taken up: midnight changes nothing. */
interface Followed {
  readonly nights: readonly UnfinishedNight[];
  readonly today: RelativeTime;
  /** Those that the service has named as not finished. They stay until all are there. */
  inProcess: readonly UnfinishedNight[];
}

function noteInProcess(followed: Followed, days: readonly string[]): void {
  const known = followed.inProcess.map(({ day }) => day);
  const all = new Set([...known, ...days]);
  if (all.size > known.length) {
    followed.inProcess = followed.nights.filter(({ day }) => all.has(day));
  }
}

/**
 * The work behind the machine's effects. Who sends a message waits until they have been performed:
 * so questions, pauses and refreshes go on by themselves.
 */
export function createSheepWork() {
  let followed: Followed = { nights: NO_NIGHTS, today: getToday(), inProcess: NO_NIGHTS };
  let pause: ReturnType<typeof setTimeout> | undefined;

  function follow(nights: readonly UnfinishedNight[]) {
    clearTimeout(pause);
    followed = { nights, today: getToday(), inProcess: followed.inProcess };
  }

  async function ask(
    trace: Omit<Parameters<typeof pollingResultMessage>[0], 'result' | 'timestamp'>,
    send: Send,
  ) {
    const asked = followed;
    try {
      const result = await askForProcessing(asked.nights);
      noteInProcess(asked, result.daysInProcess);
      void send(pollingResultMessage({ ...trace, result, timestamp: Date.now() }));
    } catch (error) {
      log.warn(`Nobody can tell how far the nights are: ${describeError(error)}`);
      void send(
        pollingResultErrorMessage({
          error: toError(error),
          timestamp: Date.now(),
          currentTraceId: trace.traceId,
        }),
      );
    }
  }

  function askAgain(effect: EffectOf<'PollForCloudStatusEffect'>, send: Send) {
    const { type: _, ...trace } = effect;
    clearTimeout(pause);
    pause = setTimeout(() => {
      const timestamp = Date.now();
      const isTimeUp = timestamp - trace.initialPollingStartTime > trace.timeout;
      if (isTimeUp) void send(pollingTimeoutMessage({ ...trace, timestamp }));
      else void ask({ ...trace, iterationCount: trace.iterationCount + 1 }, send);
    }, PAUSE_MS);
  }

  function recordOutcome(
    effect: EffectOf<'DataSiloRequestingEffect' | 'RequestPollTimeoutEffect'>,
    channel: DiagnosticChannel,
  ) {
    const status = readCachedSleepStatusSummary();
    recordCachedSleepStatusSummaryResultsChange(channel, effect.cachedSleepStatusSummary, status);
    recordAvailabilityMetrics(channel, status, Date.now() - effect.syncStartTime);
  }

  async function showFinishedNights(
    effect: EffectOf<'DataSiloRequestingEffect'>,
    send: Send,
    channel: DiagnosticChannel,
  ) {
    const before = followed;
    const { nights, today } = before;
    const edited = nights.filter(({ isEdited }) => isEdited);
    const wanted = [
      today,
      getToday(),
      ...edited.map(({ day }) => createRelativeTime(DateTime.fromISO(day), 'D')),
    ];
    const loaded = await refreshPeriods(wanted);

    // Else a trace that came meanwhile has taken the nights over, or they are another person's.
    if (followed === before) {
      // What this very sync has changed is marked by `updateSleepAfterSync`.
      const halfRead = effect.isPolled
        ? nights
        : nights.filter(({ isEdited, isLeftOver }) => isEdited || isLeftOver);
      await invalidatePeriods([...wanted, ...periodsOf(halfRead)], loaded);
      finishNights(nights);
      recordOutcome(effect, channel);
    }
    const { traceId: currentTraceId, syncStartTime } = effect;
    void send(dataSiloResultMessage({ currentTraceId, syncStartTime, timestamp: Date.now() }));
  }

  return {
    /** For each state of the manager. */
    showNights({ type }: SheepSpinnerState): void {
      if (type === 'NoSheep') followed.inProcess = NO_NIGHTS;
      if (nightsInProcess.getValue() !== followed.inProcess) {
        nightsInProcess.next(followed.inProcess);
      }
    },

    perform(effect: SheepEffect, send: Send, channel: DiagnosticChannel): void {
      switch (effect.type) {
        case 'RequestCachedSleepStatusSumaryResultsEffect': {
          follow(getUnfinishedNights());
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
          const polling = { initialPollingStartTime, iterationCount: 1, timeout: POLLING_LIMIT_MS };
          void ask({ traceId, syncStartTime, ...polling }, send);
          return;
        }
        case 'PollForCloudStatusEffect':
          return askAgain(effect, send);
        case 'DataSiloRequestingEffect':
          return void showFinishedNights(effect, send, channel);
        case 'RequestPollTimeoutEffect':
          return recordOutcome(effect, channel);
        case 'GiveUpNightsEffect':
          return void invalidatePeriods([followed.today, ...periodsOf(followed.nights)]);
        case 'ShowRecalculationErrorEffect':
          return showRecalculationErrorToast();
        case 'ForgetNightsEffect':
          return follow(NO_NIGHTS);
      }
    },
  };
}
