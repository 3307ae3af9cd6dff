import { placeholderManifest } from '#core/manifest';

export const homePageDomainManifest = placeholderManifest('HomePage');
