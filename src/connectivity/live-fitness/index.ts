export { LiveFitnessDataCapabilities } from './LiveFitnessDataCapabilities';
export { addLiveFitnessDataListener, type LiveHeartRateSample } from './liveFitnessController';
export { SayraBiometricData } from './SayraBiometricData';

// Functions for the listener of the band's events.
export {
  processLiveFitnessData,
  processLiveFitnessDeviceInfo,
  processLiveHeartRateSessionEvent,
  processStopLiveFitnessData,
} from './processBandEvents';
