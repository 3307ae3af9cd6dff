// Keeps the figures of a health domain by day, week and month. Nothing here draws.

export { createSummaries } from './createSummaries';
export { definePeriod } from './definePeriod';
export { periodsAround } from './periodsAround';
export type { SummaryReading } from './createSummaryHooks';
