export * from './analytics';
export * from './events/feedEvents';
export * from './events/menuEvents';
export * from './events/pageEvents';
export { createImpressionEvent, createTapEvent } from './events/standardizedEvents';
export { NUTRITION_ERROR_LOG_TAG } from './log';
export { nutritionDomainMetricsRecorder, nutritionTrackAnalytics } from './metrics';
export * from './vocabulary';
