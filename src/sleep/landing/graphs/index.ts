// The graphs of the landing page, and the table that the detail pages draw theirs from.

export type { SleepGraphEntry } from './entries';
export { getBiometricDetailsGranularitySchema } from './graphTable';
export {
  lightDisturbancesGraphSectionDay,
  readNightWithLights,
} from './sections/lightDisturbancesGraphSectionDay';
export { NightHelp } from './empty/NightHelp';
export { SleepLandingGraphArea } from './SleepLandingGraphArea';
export { SleepLandingTroubleshootingRowMessageBase } from './empty/SleepLandingTroubleshootingRowMessageBase';
