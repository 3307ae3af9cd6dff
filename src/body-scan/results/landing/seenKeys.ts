/** What the landing page points out until the person has seen it. */
export const SEEN_KEYS = {
  clinicalValidation: 'vbcClinicalValidationSeen',
  bodyFatRanges: 'vbcBodyFatRangesSeen',
} as const;
