import { placeholderManifest } from '#core/manifest';

export const navigationManifest = placeholderManifest('Navigation');
