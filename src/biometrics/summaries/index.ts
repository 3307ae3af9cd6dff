// How a health domain keeps its figures by day, week and month. Nothing here draws.

export { createSummaries } from './createSummaries';
export { definePeriod } from './definePeriod';
export { periodsAround } from './periodsAround';
export type { SummaryReading } from './createSummaryHooks';
