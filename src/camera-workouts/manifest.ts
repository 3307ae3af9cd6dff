import { placeholderManifest } from '#core/manifest';

export const aiwManifest = placeholderManifest('Aiw', 'aiwDomain');

declare module '#core/store' {
  interface DomainSlices {
    aiwDomain: undefined;
  }
}
