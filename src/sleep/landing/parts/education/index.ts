export { SleepEducationCarousel } from './SleepEducationCarousel';
export { SleepLandingEducationBanner } from './SleepLandingEducationBanner';
export { SleepLandingRecalculationError } from './SleepLandingRecalculationError';
export { SleepLandingSleepStagesSection } from './SleepLandingSleepStagesSection';
