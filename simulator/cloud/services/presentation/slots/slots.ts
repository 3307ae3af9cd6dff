import type { SimulatedSlot } from '../SimulatedSlot';
import { homepageGuaranteedScheduled } from './homepageGuaranteedScheduled';
import { homepageScheduled } from './homepageScheduled';
import { insightsReports } from './insightsReports';

/** Every slot that the service fills. One line each. */
export const slots: readonly SimulatedSlot[] = [
  homepageGuaranteedScheduled,
  homepageScheduled,
  ...insightsReports,
];
