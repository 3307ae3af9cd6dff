import { DateTime } from 'luxon';

// The present year. It's read only once, so that pickers and their callers agree even over New
// Year.
export const currentYear = DateTime.now().year;

export const firstBirthYear = currentYear - 130;

export const defaultYear = currentYear - 20;
