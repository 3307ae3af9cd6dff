import { placeholderManifest } from '#core/manifest';

export const connectivityManifest = placeholderManifest('Connectivity');
