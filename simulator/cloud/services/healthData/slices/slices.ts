import type { Slice } from '../Slice';
import { activitySummary } from './activitySummary';
import { common } from './common';
import { dataDeletion } from './dataDeletion';
import { privacySettings } from './privacySettings';
import { profile } from './profile';
import { records } from './records';

/** The whole schema. One line each. */
export const slices: readonly Slice[] = [
  common, // first, as the others extend it
  activitySummary,
  dataDeletion,
  privacySettings,
  profile,
  records,
];
