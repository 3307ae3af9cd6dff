// What the landing page knows of the period that it shows.

export type { RenderState, SleepLandingDataProps } from './SleepLandingDataProps';
export { useSleepLandingData } from './useSleepLandingData';
