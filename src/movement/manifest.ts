import { placeholderManifest } from '#core/manifest';

export const braskManifest = placeholderManifest('Brask', 'braskDomain');

declare module '#core/store' {
  interface DomainSlices {
    braskDomain: undefined;
  }
}
