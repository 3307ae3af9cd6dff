// Touches no phone, so the simulated band encodes with it too.
export {
  ActivityIntensityV1,
  ActivityV1,
  FitnessData,
  SleepDomainStateV1,
  type IBandEvent,
  type IBiometricDataPoint,
} from './fitnessData.generated';
export { LiveSamples, type ILiveDataPoint, type ILiveSample } from './liveSamples.generated';
