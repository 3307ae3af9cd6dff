import { DateTime } from 'luxon';

// Read once, so that what a picker shows and what its caller stores agree over New Year too.
export const currentYear = DateTime.now().year;

export const firstBirthYear = currentYear - 130;

export const defaultYear = currentYear - 20;
