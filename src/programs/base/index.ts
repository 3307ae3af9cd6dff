export { labDomainDynamicLogEvent, labPlatformDynamicLogEvent } from './analytics';
export { getCompletedHealthSessionInstances } from './completedSessions';
export {
  buildCarouselCardsDataFromCarouselCardAndContext,
  cardsOf,
  findTitle,
  getBadgingContext,
} from './contentCards';
export { decorateAsyncNoLatencyOnBackground } from './decorateAsyncNoLatencyOnBackground';
export { getSelectedUserExperiment } from './getSelectedUserExperiment';
export { handleRiDezError } from './handleRiDezError';
export { LabImage } from './LabImage';
export { launchDetailsPage, type WorkoutEventCallbacks } from './launchDetailsPage';
export {
  getCarouselDataFromRelatedLabsConfig,
  getHasNextPageFromRelatedLabsConfig,
  getRelatedLabsEntry,
} from './relatedLabs';
export * from './sortOrders';
export { getString, type ProgramsStringKey } from './strings';
export { isImageSvg } from './texts';
export { sendOfflineToast, sendSuccessToast } from './toasts';
export { useClock } from './useClock';
export { getLabDomain, useLabDomain } from './useLabDomain';
export { useWaitsForPage, WaitsForPage } from './useWaitsForPage';
export type * from './cards';
export type * from './catalogPages';
export type * from './labDomain';
export type * from './records';
