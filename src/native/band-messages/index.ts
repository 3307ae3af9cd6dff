// These functions don't use the phone, so the simulated band encodes with them too.
export {
  ActivityIntensityV1,
  ActivityV1,
  FitnessData,
  SleepDomainStateV1,
  type IBandEvent,
  type IBiometricDataPoint,
} from './fitnessData.generated';
export { LiveSamples, type ILiveDataPoint, type ILiveSample } from './liveSamples.generated';
