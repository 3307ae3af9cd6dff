import type { RHostedAsset } from '#camera-workouts/slice';
import type {
  ExperienceStage,
  InterruptType,
  VideoType,
  WorkoutVideoType,
} from '#camera-workouts/vocabulary';

import type { AiwMetricsClient } from '../files/AiwMetricsClient';
import type { AssetResolveMetrics, met } from '../files/metricNames';

export type AssetMetricName = keyof (typeof met)['Assets'];

/** Times are in milliseconds, sizes in bytes. */
export interface AssetsMetrics {
  recordAssetCached(
    name: AssetMetricName,
    wasCached: boolean,
    fetchTime: number,
    size: number,
    videoKey?: string,
  ): void;
  recordAssetLoaded(
    name: AssetMetricName,
    loadTime: number,
    isLocal: boolean,
    shouldBeCached: boolean,
  ): void;
  recordAssetLoadFailed(name: AssetMetricName | 'audioLoad'): void;
  /** After the reloads of a sound or a clip. */
  recordLoadAfterReload(kind: 'audio' | 'video', hasSucceeded: boolean): void;
  recordMediaResolvedStats(
    name: keyof typeof AssetResolveMetrics,
    assets: ReadonlyMap<string, RHostedAsset>,
  ): void;
  videoLoadedAfterSkip(milliseconds: number): void;
  videoFoundInCollection(kind: VideoType | 'filler_cue'): void;
  /** The reduction has removed all that would have fitted. */
  videoNotFoundAlthoughExits(kind: VideoType | 'filler_cue'): void;
  recordEndOfSessionMetrics(): void;
}

/** How fast the repetitions of each exercise come. */
export interface RepetitionStats {
  readonly totalRepsDone: number;
  readonly totalEncounteredExercises: number;
  readonly readableRepTimes: readonly (readonly [repetition: number | string, at: string])[];
  initializeRepStatsForExercise(
    identity: string,
    name: string,
    initialCount: number,
    repetitionsRequired: number,
  ): void;
  /** Runs after 15 seconds without a repetition. */
  setNoRepTimeoutHandler(handler: () => void): void;
  processRepData(identity: string, count: number): void;
  workoutPaused(): void;
  workoutResumed(skipsTimeout: boolean): void;
  workoutEnded(): void;
}

/** The recorders of one workout. */
export interface MetricClients {
  readonly client: AiwMetricsClient;
  readonly device: { startMeasuringBatteryConsumption(): void };
  readonly assets: AssetsMetrics;
  readonly workout: RepetitionStats;
  readonly interrupts: {
    recordInterruptMetrics(type: InterruptType, stage: ExperienceStage): void;
  };
  /** Of the leveler and of positioning alone. */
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
