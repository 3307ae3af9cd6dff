import { createBedsideControls } from './createBedsideControls';
import { BEDSIDE, OTHER_BEDSIDE } from './models';

/** Near, and waiting for its set-up until it's on an account. */
export const bedside = createBedsideControls(BEDSIDE);
/** Out of reach at first: a second one, or the neighbours'. */
export const otherBedside = createBedsideControls(OTHER_BEDSIDE);
