import { braskMetrics } from '#movement/for-workouts';
import { NativeUtils } from '#native';
import { BuildInfo, describeError } from '#platform/utilities';

import { log } from '../base/log';

type BatteryEvent =
  | 'startEvaluationSession'
  | 'endEvaluationSession'
  | 'startCorrectiveSession'
  | 'endCorrectiveSession';

const BATTERY_LEVEL_METRIC = 'BatteryLevel';
const BATTERY_CONSUMPTION_METRIC = 'BatteryConsumption';

// Gives the battery's level. A simulator has none.
const getBatteryLevel = async () => (BuildInfo.isSimulator() ? 50 : NativeUtils.getBatteryLevel());
const isCharging = async () => BuildInfo.isSimulator() || NativeUtils.isCharging();

/**
 * The level when the running session started. Undefined if the phone is charging, as it then can't
 * tell what it uses.
 */
let levelAtStart: number | undefined;

const neverReject = (record: (event: BatteryEvent) => Promise<void>) => (event: BatteryEvent) =>
  record(event).catch((error: unknown) =>
    log.warn(`The battery is unknown at ${event}: ${describeError(error)}`),
  );

const recordBatteryPercentage = neverReject(async (event) =>
  braskMetrics.recordCounter(event, BATTERY_LEVEL_METRIC, await getBatteryLevel()),
);

/** Measures how much battery a session uses. None of it rejects. */
export const batteryMetricsRecorder = {
  /** Call this when a session starts. */
  updateBatteryPercentage: neverReject(async (event) => {
    levelAtStart = undefined;
    const level = await getBatteryLevel();
    braskMetrics.recordCounter(event, BATTERY_LEVEL_METRIC, level);
    if (!(await isCharging())) levelAtStart = level;
  }),

  // Call this when a session ends.
  recordBatteryPercentage,
  recordBatteryConsumption: neverReject(async (event) => {
    const before = levelAtStart;
    levelAtStart = undefined;
    if (before === undefined || (await isCharging())) return;
    const consumed = before - (await getBatteryLevel());
    // If the level has risen, the phone was charged in between.
    if (consumed >= 0) braskMetrics.recordCounter(event, BATTERY_CONSUMPTION_METRIC, consumed);
  }),
};
