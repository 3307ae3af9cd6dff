// Touches no phone, so the simulated band encodes with it too.
export { LiveSamples, type ILiveDataPoint, type ILiveSample } from './liveSamples.generated';
