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

// A simulator has no battery.
const getBatteryLevel = async () => (BuildInfo.isSimulator() ? 50 : NativeUtils.getBatteryLevel());
const isCharging = async () => BuildInfo.isSimulator() || NativeUtils.isCharging();

/** Of the running session. A phone that is charging doesn't tell what it consumes. */
let levelAtStart: number | undefined;

const neverReject = (record: (event: BatteryEvent) => Promise<void>) => (event: BatteryEvent) =>
  record(event).catch((error: unknown) =>
    log.warn(`The battery is unknown at ${event}: ${describeError(error)}`),
  );

const recordBatteryPercentage = neverReject(async (event) =>
  braskMetrics.recordCounter(event, BATTERY_LEVEL_METRIC, await getBatteryLevel()),
);

/** What a session costs the phone. None of it rejects. */
export const batteryMetricsRecorder = {
  /** When a session starts. */
  updateBatteryPercentage: neverReject(async (event) => {
    levelAtStart = undefined;
    const level = await getBatteryLevel();
    braskMetrics.recordCounter(event, BATTERY_LEVEL_METRIC, level);
    if (!(await isCharging())) levelAtStart = level;
  }),

  // When it ends.
  recordBatteryPercentage,
  recordBatteryConsumption: neverReject(async (event) => {
    const before = levelAtStart;
    levelAtStart = undefined;
    if (before === undefined || (await isCharging())) return;
    const consumed = before - (await getBatteryLevel());
    // Else it was charged in between.
    if (consumed >= 0) braskMetrics.recordCounter(event, BATTERY_CONSUMPTION_METRIC, consumed);
  }),
};
