import {
  aiwActionCreators,
  getAiwState,
  isMockCamera,
  type RExperienceState,
} from '#camera-workouts/slice';
import {
  DebugPrecondition,
  perfNow,
  SetupPrecondition,
  WorkoutPrecondition,
  type TaggedLogger,
  type WaiPrecondition,
} from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import { aiwMetricsClient } from '../files/AiwMetricsClient';
import { ComponentTag } from '../files/ComponentTag';

/**
 * The conditions that must be met before the set-up can end, and before the workout can continue.
 */
export interface ExperiencePreconditions {
  /** The registered conditions, and whether they are met. They are in the store. */
  readonly preconditionsState: RExperienceState['waiPreconditions'];
  registerAll(): void;
  /** Notes that work on a condition begins. */
  startProcessing(precondition: WaiPrecondition): void;
  /**
   * Marks a condition as met. Does nothing after the workout, as a late result must not count for
   * the next one.
   */
  resolve(precondition: WaiPrecondition, recordsLatency?: boolean): void;
  dispose(): void;
}

const readPreconditions = () => getAiwState().experienceState.waiPreconditions;

export function createExperiencePreconditions({
  logger,
}: {
  logger: TaggedLogger;
}): ExperiencePreconditions {
  const log = logger.withTag(ComponentTag.WorkoutPreconditions);
  const startTimes = new Map<WaiPrecondition, number>();
  let isDisposed = false;

  function register(precondition: WaiPrecondition) {
    if (readPreconditions()[precondition] !== undefined) {
      log.warn(`Precondition ${precondition} already registered`);
      return;
    }
    log.info(`Register precondition [${precondition}]`);
    dispatch(aiwActionCreators.registerWaiPrecondition(precondition));
  }

  function reportTime(precondition: WaiPrecondition, recordsLatency: boolean) {
    const startedAt = startTimes.get(precondition);
    if (startedAt === undefined) {
      log.warn(`Precondition ${precondition} wasnt registered`);
      return;
    }
    const now = perfNow();
    const total = Math.round(now - startedAt);
    log.info(`Resolve precondition [${precondition}] at ${now} total time [${total}] ms`);
    if (recordsLatency) aiwMetricsClient.recordLatency(precondition, total);
  }

  return {
    get preconditionsState() {
      return readPreconditions();
    },
    registerAll() {
      Object.values(SetupPrecondition).forEach(register);
      Object.values(WorkoutPrecondition).forEach(register);
      if (isMockCamera()) register(DebugPrecondition.MOCK_CAM_PRECONDITIONS);
    },
    startProcessing(precondition) {
      if (startTimes.has(precondition)) {
        log.warn(`Precondition ${precondition} already stated processing`);
        return;
      }
      const now = perfNow();
      startTimes.set(precondition, now);
      log.info(`Start processing precondition [${precondition}] at ${now}`);
    },
    resolve(precondition, recordsLatency = true) {
      if (isDisposed) {
        log.warn(`Ignoring precondition ${precondition} - the workout is over`);
        return;
      }
      if (readPreconditions()[precondition]) {
        log.warn(`Precondition ${precondition} already resolved`);
        return;
      }
      reportTime(precondition, recordsLatency);
      dispatch(aiwActionCreators.resolveWaiPrecondition(precondition));
    },
    dispose() {
      log.info('Disposing WorkoutPreconditions');
      isDisposed = true;
    },
  };
}
