import { placeholderManifest } from '#core/manifest';

export const gryphManifest = placeholderManifest('Gryph', 'gryphDomain');

declare module '#core/store' {
  interface DomainSlices {
    gryphDomain: undefined;
  }
}
