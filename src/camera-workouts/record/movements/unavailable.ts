/** The status of a value that doesn't exist, or not yet. */
export const GATED = {
  status: 'Gated',
  genericGatedFeature: { reason: 'NotSupported' },
} as const;

/** The status of a value that should exist but is missing. */
export const OMITTED = {
  status: 'Omitted',
  genericOmittedFeature: { omittedReason: 'UnsupportedByDevice' },
} as const;
