import type { Slice } from '../Slice';
import { activitySummary } from './activitySummary';
import { common } from './common';

/** The whole schema. One line each. */
export const slices: readonly Slice[] = [
  common, // first, as the others extend it
  activitySummary,
];
