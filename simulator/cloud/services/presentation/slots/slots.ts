import type { SimulatedSlot } from '../SimulatedSlot';
import { homepageGuaranteedScheduled } from './homepageGuaranteedScheduled';
import { homepageScheduled } from './homepageScheduled';

/** Every slot that the service fills. One line each. */
export const slots: readonly SimulatedSlot[] = [homepageGuaranteedScheduled, homepageScheduled];
