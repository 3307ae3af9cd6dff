/*
 * Decides whether the phone can run a workout: by version on iOS, by model and a timed benchmark
 * on Android. A judgement goes to the phone's storage first, then to the store and the analytics,
 * and last the precondition is resolved. Undefined stands for "not found out" all along the way
 * and is never stored. Disposal doesn't stop a running check, but keeps it from touching the
 * store, the analytics and the precondition afterwards.
 */
import * as v from 'valibot';

import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import {
  perfNow,
  PROD_STORAGE_KEYS,
  SetupPrecondition,
  type TaggedLogger,
} from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { AiwBenchmarkModel, isAndroid, type ProcessorType } from '#native';
import {
  BuildInfo,
  describeError,
  executeWithTimeout,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { aiwMetricsClient } from '../files/AiwMetricsClient';
import type { AnalyticsEventLogger } from '../reports/AnalyticsEventLogger';
import type { ExperiencePreconditions } from '../session/ExperiencePreconditions';
import { remoteConfig } from './remoteConfig';

/** Whether this phone can run a workout. The store has no answer until that is known. */
export interface DeviceCompatibility {
  /**
   * Leaves the store as it is if no answer is kept, if reading fails, or after disposal.
   */
  populateStoreWithCurrentCompatibilityStatus(): Promise<void>;
  /** Checks this phone. On Android, the pose model in that file analyzes pictures, and is timed. */
  checkCompatibility(poseModelPath?: string): Promise<void>;
  dispose(): void;
}

const { IS_DEVICE_COMPATIBLE } = PROD_STORAGE_KEYS;
const { COMPATIBILITY_CHECK_FINISHED } = SetupPrecondition;

const readStatus = () => readStoredJson(IS_DEVICE_COMPATIBLE, v.boolean());

/**
 * The comparison is case-sensitive: 'moto g' covers 'moto g(60)', but not 'Moto G'.
 */
const isModelAmong = (prefixes: readonly string[]) =>
  prefixes.some((prefix) => BuildInfo.getDeviceModel().startsWith(prefix));

/** Compares versions by number, as 14.10 comes after 14.9. */
function isVersionAtLeast(version: string, minimum: string): boolean {
  const given = version.split('.').map(Number);
  const wanted = minimum.split('.').map(Number);
  // Finds the first part that differs, and that one decides. Missing parts count as 0, so 14 is
  // below 14.1. Parts beyond the minimum's are ignored: 14.1.2 shows no difference from 14.1 and
  // passes.
  const index = wanted.findIndex((part, at) => part !== (given[at] ?? 0));
  return index === -1 || (given[index] ?? 0) > (wanted[index] ?? 0);
}

function chooseProcessor(): ProcessorType {
  // The debug setting wins over the configured list of models.
  const forced = getAiwState().debugState.forceTFLDelegate;
  if (forced) return forced;
  return isModelAmong(remoteConfig.current.nnapiIgnoreAndroidDeviceModelPrefix)
    ? 'XNNPACK'
    : 'NNAPI';
}

/**
 * Sets both models at once. If either call rejects, the whole does, and selectProcessor then
 * reports no delegate.
 */
const setAlgoProcessor = aiwMetricsClient.successAndTimeDecorateAsync(
  'setAlgoProcessor',
  (processor: ProcessorType) =>
    Promise.all([
      AiwBenchmarkModel.setAlgoProcessor('Pose', processor),
      AiwBenchmarkModel.setAlgoProcessor('Reps', processor),
    ]),
);

interface Services {
  logger: TaggedLogger;
  preconditions: ExperiencePreconditions;
  analyticsEventLogger: Pick<AnalyticsEventLogger, 'status'>;
}

export function createDeviceCompatibility({
  logger,
  preconditions,
  analyticsEventLogger: { status },
}: Services): DeviceCompatibility {
  let isDisposed = false;

  async function selectProcessor(): Promise<ProcessorType> {
    const processor = chooseProcessor();
    try {
      await setAlgoProcessor(processor);
      status.logSelectedDelegate(processor);
    } catch (error) {
      logger.error(`The models choose their processor themselves: ${describeError(error)}`);
    }
    // Returned even if setting it has failed, as the benchmark still needs a processor to run on.
    return processor;
  }

  async function isFastEnough(poseModelPath: string, processor: ProcessorType): Promise<boolean> {
    // Read once, so that the timeout, the log and the comparison agree even if the configuration
    // is replaced meanwhile. With 80,000 ms the timeout is 160,000.
    const limit = remoteConfig.current.maxAndroidBenchmarkMS;
    const duration = await executeWithTimeout(
      () => AiwBenchmarkModel.benchmarkModel(poseModelPath, processor),
      // This limit is only a safeguard. The phone measures the time itself, without the time in the
      // background.
      2 * limit,
    );
    logger.info(`The pose model took ${duration} of ${limit} ms on ${processor}`);
    return duration <= limit;
  }

  /** Whether this Android phone is fast enough. Undefined if that can't be found out. */
  async function judgeAndroid(poseModelPath?: string): Promise<boolean | undefined> {
    // Comes before the kept answer, so a model that is added to the list later is refused even if
    // it once passed.
    if (isModelAmong(remoteConfig.current.unsupportedAndroidDeviceModelPrefix)) return false;
    // Comes before the kept answer too, as a phone that skips the benchmark also needs its
    // processor set.
    const processor = await selectProcessor();
    // A phone that was fast enough stays so, and the check takes up to a minute. One that was too
    // slow is checked again.
    if (await readStatus()) return true;
    return poseModelPath === undefined ? undefined : isFastEnough(poseModelPath, processor);
  }

  async function judge(poseModelPath?: string): Promise<boolean | undefined> {
    if (!isAndroid()) {
      return isVersionAtLeast(BuildInfo.getOSVersion(), remoteConfig.current.minimalVersionIOS);
    }
    try {
      // The await matters: without it, a rejection would pass by this catch.
      return await judgeAndroid(poseModelPath);
    } catch (error) {
      logger.error(`The phone's check has failed: ${describeError(error)}`);
      return undefined;
    }
  }

  async function keep(isCompatible: boolean): Promise<void> {
    try {
      await RivuzePersistentStorage.setItem(IS_DEVICE_COMPATIBLE, JSON.stringify(isCompatible));
    } catch (error) {
      logger.error(`The phone's check isn't kept: ${describeError(error)}`);
    }
  }

  return {
    async populateStoreWithCurrentCompatibilityStatus() {
      try {
        const isCompatible = await readStatus();
        if (isDisposed || isCompatible === null) return;
        dispatch(aiwActionCreators.setIsDeviceCompatible(isCompatible));
      } catch (error) {
        logger.error(`The phone's last check can't be read: ${describeError(error)}`);
      }
    },

    async checkCompatibility(poseModelPath) {
      const startedAt = perfNow();
      preconditions.startProcessing(COMPATIBILITY_CHECK_FINISHED);
      const judgement = await judge(poseModelPath);
      // The assumed answer of a failed check must not be stored, as a kept true would skip the
      // benchmark from then on.
      if (judgement !== undefined) await keep(judgement);
      // Comes after keep, so a check that outlives its workout still leaves its result for the
      // next one.
      if (isDisposed) return;

      // If the check fails, the phone still counts as compatible.
      const isCompatible = judgement ?? getAiwState().generalState.isDeviceCompatible ?? true;
      // Without a judgement, the answer already in the store counts, and only then true. A false
      // from the last check therefore stays false when this one fails.
      dispatch(aiwActionCreators.setIsDeviceCompatible(isCompatible));
      status.logDeviceCompatibility(isCompatible, Math.round(perfNow() - startedAt));
      // Resolved last, so that the answer is in the store by the time the precondition holds.
      preconditions.resolve(COMPATIBILITY_CHECK_FINISHED);
    },

    dispose() {
      logger.info('Disposing DeviceCompatibility');
      isDisposed = true;
    },
  };
}
