/**
 * Names under which `featureGateManifest` registers the domain and its store field.
 */
export const FeatureGateConstants = {
  DOMAIN_NAME: 'FeatureGate',
  STORE_NAME: 'featureGateDomain',
} as const;
