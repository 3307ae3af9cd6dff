import { placeholderManifest } from '#core/manifest';
import type { PresentationManifest } from '#presentation/client';

export const sleepDomainManifest = placeholderManifest('NappikDomain', 'sleepDomain');

/** A placeholder: it announces no schema and renders nothing. */
export const sleepPresentationManifest: PresentationManifest = {
  name: 'Sleep',
  schemaVersionMap: {},
};

declare module '#core/store' {
  interface DomainSlices {
    sleepDomain: undefined;
  }
}
