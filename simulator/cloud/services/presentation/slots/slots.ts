import type { SimulatedSlot } from '../SimulatedSlot';
import { homepageGuaranteedScheduled } from './homepageGuaranteedScheduled';
import { homepageScheduled } from './homepageScheduled';
import { insightsReports } from './insightsReports';
import { postWorkoutSummary } from './postWorkoutSummary';
import { sleepSinglesDetails } from './sleepSinglesDetails';

/** Every slot that the service fills. One line each. */
export const slots: readonly SimulatedSlot[] = [
  homepageGuaranteedScheduled,
  homepageScheduled,
  ...insightsReports,
  postWorkoutSummary,
  sleepSinglesDetails,
];
