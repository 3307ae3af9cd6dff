import { createBedsideControls } from './createBedsideControls';
import { BEDSIDE, OTHER_BEDSIDE } from './models';

/** The bedside device that is near. It waits for its set-up until it's on an account. */
export const bedside = createBedsideControls(BEDSIDE);
/** A second bedside device, or the neighbors'. It is out of reach at first. */
export const otherBedside = createBedsideControls(OTHER_BEDSIDE);
