import { placeholderManifest } from '#core/manifest';

export const sleepDomainManifest = placeholderManifest('NappikDomain', 'sleepDomain');

declare module '#core/store' {
  interface DomainSlices {
    sleepDomain: undefined;
  }
}
