export * from './analytics';
export { NUTRITION_ERROR_LOG_TAG } from './log';
export * from './vocabulary';
