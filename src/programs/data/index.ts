export {
  deleteLabs,
  forgetLabs,
  registerPromiseWaitingOnUIUpdateListener,
  startLabs,
  updateAfterSync,
} from './lifecycle';
export { DataManagementMetrics } from './metrics';
export * from './objects';
export { planExperimentReminders, removeAllExperimentReminders } from './reminders';
export * from './rules';
export * from './services';
