import { placeholderManifest } from '#core/manifest';

export const saffoManifest = placeholderManifest('Saffo', 'saffoDomain');

declare module '#core/store' {
  interface DomainSlices {
    saffoDomain: undefined;
  }
}
