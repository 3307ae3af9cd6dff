import { placeholderManifest } from '#core/manifest';

export const featureGateManifest = placeholderManifest('FeatureGate', 'featureGateDomain');

declare module '#core/store' {
  interface DomainSlices {
    featureGateDomain: undefined;
  }
}
