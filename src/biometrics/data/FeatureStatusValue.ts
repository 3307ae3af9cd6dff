/**
 * The form in which every figure travels. "Available" with null means that there is no data yet,
 * not 0. "Unavailable" figures don't exist for this person or period. "Omit" figures were left out
 * by the service.
 */
export type FeatureStatusValue<Value> =
  | { readonly featureStatus: 'Available'; readonly value: Value | null }
  | { readonly featureStatus: 'Unavailable' }
  | { readonly featureStatus: 'Omit' };

export const DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS = { featureStatus: 'Unavailable' } as const;
export const DEFAULT_HAS_OMIT_FEATURE_STATUS = { featureStatus: 'Omit' } as const;

export function interimExtractFeatureAttributeValueOrNull<Value>(
  feature: FeatureStatusValue<Value> | null | undefined,
): Value | null {
  return feature?.featureStatus === 'Available' ? feature.value : null;
}
