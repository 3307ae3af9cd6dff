/** There is nothing to say, or not yet. */
export const GATED = {
  status: 'Gated',
  genericGatedFeature: { reason: 'NotSupported' },
} as const;

/** What should be there is missing. */
export const OMITTED = {
  status: 'Omitted',
  genericOmittedFeature: { omittedReason: 'UnsupportedByDevice' },
} as const;
