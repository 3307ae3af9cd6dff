/*
 * Builds the set of recorders that a workout reports to, and writes the closing figures when it is
 * disposed of. Interrupts, stages and played clips need no state of their own, so their recorders
 * are shared constants around one metrics client. The device, asset and repetition recorders hold
 * running values and are created for each call of createMetricClients. Battery use needs two
 * readings: one when measuring starts and one on disposal.
 */
import {
  DomainStats,
  type ExperienceStage,
  type InterruptType,
  type TaggedLogger,
  type VideoType,
  type WorkoutVideoType,
} from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';

import { aiwMetricsClient, type AiwMetricsClient } from '../files/AiwMetricsClient';
import { ComponentTag } from '../files/ComponentTag';
import type { FileSystem } from '../files/FileSystem';
import { VideoSequencerMetricNames, type AiwMetricName } from '../files/metricNames';
import type { DeviceState } from '../session/DeviceState';
import type { StatumState } from '../session/StatumState';
import type { Timeouts } from '../session/Timeouts';
import { createAssetsMetrics, type AssetsMetrics } from './AssetsMetrics';
import { followRepetitions } from './followRepetitions';
import { createRepetitionStats, type RepetitionStats } from './RepetitionStats';

/** The metrics recorders of one workout. */
export interface MetricClients {
  readonly client: AiwMetricsClient;
  readonly device: { startMeasuringBatteryConsumption(): void };
  readonly assets: AssetsMetrics;
  readonly workout: RepetitionStats;
  readonly interrupts: {
    recordInterruptMetrics(type: InterruptType, stage: ExperienceStage): void;
  };
  /** Only the leveler and the positioning have these metrics. */
  readonly lifecycle: {
    recordStageStarted(stage: ExperienceStage): void;
    recordStageDone(stage: ExperienceStage): void;
    recordStageFailed(stage: ExperienceStage): void;
    clearLatencyTimer(stage: ExperienceStage): void;
  };
  readonly videoSeq: {
    insertToPlaylistLatency(milliseconds: number): void;
    lastExerciseRepToOutroLatency(milliseconds: number): void;
    playedVideoType(type: VideoType | WorkoutVideoType): void;
  };
  dispose(): void;
}

/**
 * The satisfies clause makes the compiler demand an entry for each stage and check that its value
 * is a known metric name, so a new stage can't be forgotten here.
 */
const ExperienceStageToMetric = {
  INITIALIZE: 'Initialize',
  SETUP_PAGE: 'Setup_Page',
  LEVELER: 'Leveler',
  POSITIONING: 'Positioning',
  TRAINER_INTRO: 'Trainer_Intro',
  WORKOUT_OVERVIEW: 'Workout_Overview',
  WARMUP: 'Warmup',
  WARMUP_COMPLETE: 'Warmup_Complete',
  WORKOUT: 'Workout',
  COOLDOWN: 'Cooldown',
  COOLDOWN_COMPLETE: 'Cooldown_Complete',
  TRAINER_OUTRO: 'Trainer_Outro',
  CONGRATULATION: 'Congratulation',
} as const satisfies Record<ExperienceStage, AiwMetricName>;

const INTERRUPT_METRICS = {
  PERSON_OUT_OF_FRAME: 'PersonOutOfFrame',
  INSUFFICIENT_NETWORK: 'InsufficientNetwork',
  BANNER_INTERRUPT: 'Banner',
  PAUSE: 'Pause',
  PAUSE_ON_TAP: 'PauseOnTap',
  NOT_INTERRUPTED: 'NotInterrupted',
} as const satisfies Record<InterruptType, AiwMetricName>;

const client = aiwMetricsClient;

const interrupts: MetricClients['interrupts'] = {
  recordInterruptMetrics(type, stage) {
    client.recordCount('Interrupted');
    // The stage's metric name serves as the detail of the count, so a pause during the workout is
    // counted under Pause with Workout.
    client.recordCount(INTERRUPT_METRICS[type], ExperienceStageToMetric[stage]);
  },
};

/**
 * Wraps a recording function so that it takes a stage and does nothing for stages other than these
 * two. Callers can therefore report every stage without checking it first.
 */
const ifMeasured = (record: (name: AiwMetricName) => void) => (stage: ExperienceStage) => {
  if (stage === 'LEVELER' || stage === 'POSITIONING') record(ExperienceStageToMetric[stage]);
};

/**
 * The client's functions are handed over without their object here, so they must keep working when
 * called without it.
 */
const lifecycle: MetricClients['lifecycle'] = {
  recordStageStarted: ifMeasured(client.startLatencyTimer),
  recordStageDone: ifMeasured((name) => {
    // A latency needs the timer that recordStageStarted has set. A failed stage records no
    // latency, and clearLatencyTimer is there to drop a timer that won't be needed.
    client.stopTimerAndRecordForegroundOnlyLatency(name);
    client.recordSuccess(name);
  }),
  recordStageFailed: ifMeasured(client.recordFailure),
  clearLatencyTimer: ifMeasured(client.clearLatencyStartEvent),
};

/**
 * The metric for a type of clip: "set_up_reps" becomes "playedVideoTypeSetUpReps". The three clips
 * for a waiting person share one name.
 */
function getPlayedVideoMetric(type: string): AiwMetricName {
  // Only a single digit after the last underscore is removed, so "waiting_2" becomes "Waiting".
  const words = type.replace(/_\d$/, '').split('_');
  const kind = words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join('');
  const names = Object.values(VideoSequencerMetricNames);
  // The name must match an existing metric exactly. "warmup" gives "playedVideoTypeWarmup", which
  // isn't among them, and is counted with the others.
  return names.find((name) => name === `playedVideoType${kind}`) ?? 'playedVideoTypeOther';
}

/**
 * Matches "filler" anywhere in the type, but the other words only at its start, so "breathe_later"
 * counts as a filler cue.
 */
const FILLER = /filler|^(breathe|personality|value)/;

const videoSeq: MetricClients['videoSeq'] = {
  insertToPlaylistLatency: (milliseconds) => client.recordLatency('insertToPlaylist', milliseconds),
  lastExerciseRepToOutroLatency: (milliseconds) =>
    client.recordLatency('lastRepToOutro', milliseconds),
  playedVideoType(type) {
    client.recordCount('playedVideo');
    // Each clip is counted in total and by its type, and a filler cue a third time, so these
    // counts overlap and mustn't be added together.
    client.recordCount(getPlayedVideoMetric(type));
    if (FILLER.test(type)) client.recordCount('playedFillerCue');
  },
};

interface DeviceServices {
  logger: TaggedLogger;
  deviceState: DeviceState;
  fileSystem: FileSystem;
}

/** Records how much battery a workout uses, and how much storage its files take. */
function createDeviceRecorder({ logger: log, deviceState, fileSystem }: DeviceServices) {
  // Reads level and charging state together, so that both describe nearly the same moment.
  const readBattery = () =>
    Promise.all([deviceState.getBatteryLevel(), deviceState.isCharging()] as const);
  // Holds the promise and not its result, so a workout that ends early can still wait for the
  // first reading. It stays undefined if measuring was never started.
  let start: ReturnType<typeof readBattery> | undefined;

  async function recordBattery(begun: ReturnType<typeof readBattery>) {
    const [[levelBefore, wasCharging], [level, isCharging]] = await Promise.all([
      begun,
      readBattery(),
    ]);
    // If the phone was charging, the battery use can't be measured.
    if (wasCharging || isCharging) return;
    // Positive when the battery has drained: from 80 to 77 records 3.
    client.recordCounter('e2eExperience', 'BatteryConsumption', levelBefore - level);
  }

  async function recordFiles() {
    const size = await fileSystem.getDirSize(await fileSystem.getDomainCachesDir());
    client.recordCounter('e2eExperience', 'AssetSize', size);
  }

  // Battery and file readings run in the background with nobody awaiting them, so their errors end
  // here as log messages and can't disturb the workout.
  const report = (error: unknown) =>
    log.error(`The phone can't be measured: ${describeError(error)}`);

  return {
    startMeasuringBatteryConsumption() {
      // Another call replaces the earlier reading, and the battery use is then measured from the
      // later one.
      start = readBattery();
      // Handles a failure as soon as it happens, so it doesn't become an unhandled rejection while
      // the workout runs. The stored promise itself stays rejected.
      start.catch(report);
    },
    destruct() {
      // Without a first reading there is nothing to compare, so the battery is skipped, but the
      // files are still measured.
      if (start) recordBattery(start).catch(report);
      recordFiles().catch(report);
    },
  };
}

/** Logs for developers how much the workout has cost the application. */
function logDomainStats({ debug }: TaggedLogger) {
  const logCounts = (counts: ReadonlyMap<string, number>, verb: string) => {
    for (const [name, count] of counts) debug(`${verb} ${name} - ${count} times`);
    // Returns the sum of the counts for the line with the total. An empty map logs nothing and
    // gives 0.
    return [...counts.values()].reduce((sum, count) => sum + count, 0);
  };
  const actions = logCounts(DomainStats.reducerStats.actionCounts, 'Reducer handled');
  debug(`Reducer handled actions in total - ${actions} times`);
  const { errorsThrown, errorsLogged } = DomainStats.errorStats;
  debug(`During experience errors thrown [${errorsThrown}]`);
  debug(`During experience errors logged [${errorsLogged}]`);
  debug(`Total renders counted ${logCounts(DomainStats.renderStats.renderCounts, 'Rendered')}`);
}

interface Services extends DeviceServices {
  timeouts: Timeouts;
  statumState: StatumState;
}

export function createMetricClients(services: Services): MetricClients {
  const logger = services.logger.withTag(ComponentTag.Metrics);
  const tagged = { ...services, logger };
  const device = createDeviceRecorder(tagged);
  const workout = createRepetitionStats(tagged);
  // This default has to be set before repetitions are followed, because the stats refuse to set a
  // timeout without a handler and log an error. A later call replaces it.
  workout.setNoRepTimeoutHandler(() => logger.info('No repetition for 15 seconds'));
  // Gets the original services, so its log lines don't carry the Metrics tag that the recorders
  // use.
  followRepetitions(workout, services);

  return {
    client,
    device,
    assets: createAssetsMetrics(logger),
    workout,
    interrupts,
    lifecycle,
    videoSeq,
    // Reports the final figures but leaves the services alone: timeouts and statumState stay with
    // the caller, who has to dispose of them.
    dispose() {
      logger.info('Disposing MetricClients');
      device.destruct();
      // These are getters that add up the exercises at this moment. Two exercises that ask for 10
      // and 8 repetitions and reached 10 and 5 are logged as 15 of 18 in 2 exercises.
      const { totalRepsDone, totalRepsInEncounteredExercises, totalEncounteredExercises } = workout;
      const total = `${totalRepsInEncounteredExercises} in ${totalEncounteredExercises} exercises`;
      logger.debug(`Repetitions: ${totalRepsDone} of ${total}`);
      logDomainStats(logger);
    },
  };
}
