import { placeholderManifest } from '#core/manifest';

export const insightsManifest = placeholderManifest('Insights');
