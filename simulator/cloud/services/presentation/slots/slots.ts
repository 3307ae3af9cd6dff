import type { SimulatedSlot } from '../SimulatedSlot';
import { fitnessPlanSlots } from './fitnessPlan';
import { homepageGuaranteedScheduled } from './homepageGuaranteedScheduled';
import { homepageScheduled } from './homepageScheduled';
import { insightsReports } from './insightsReports';
import { nutritionSlots } from './nutrition';
import { postWorkoutSummary } from './postWorkoutSummary';
import { sleepSinglesDetails } from './sleepSinglesDetails';

/** Every slot that the service fills. One line each. */
export const slots: readonly SimulatedSlot[] = [
  ...fitnessPlanSlots,
  homepageGuaranteedScheduled,
  homepageScheduled,
  ...insightsReports,
  ...nutritionSlots,
  postWorkoutSummary,
  sleepSinglesDetails,
];
