// The graphs of the landing page, and the table that the detail pages draw theirs from.

export {
  getBiometricDetailsGranularitySchema,
  type SleepGraph,
  type SleepGraphEntry,
} from './graphTable';
export { SleepLandingGraphArea } from './SleepLandingGraphArea';
