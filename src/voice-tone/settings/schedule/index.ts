// The band's schedule, and how it affects the battery.

export { FeatureAwareBatchTimeWindowPicker } from './BatchTimeWindowPicker';
export { BatteryLifeEstimator } from './BatteryLifeEstimator';
export {
  BatteryLifeEstimatorContext,
  BatteryLifeEstimatorProvider,
} from './BatteryLifeEstimatorContext';
export { ScheduleObstacleSheets } from './blockedSheets';
export { ToneScheduleSettings } from './ToneScheduleSettings';
export { useScheduleGate } from './useScheduleGate';
export { VBMBatteryUsageToggle } from './VBMBatteryUsageToggle';
