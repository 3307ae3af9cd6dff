import { placeholderManifest } from '#core/manifest';
import type { PresentationManifest } from '#presentation/client';

export const homePageDomainManifest = placeholderManifest('HomePage');

/** A placeholder: it announces no schema and renders nothing. */
export const homePageDomainPresentationManifest: PresentationManifest = {
  name: 'HomePage',
  schemaVersionMap: {},
};
