import { placeholderManifest } from '#core/manifest';
import type { PresentationManifest } from '#presentation/client';

export const insightsManifest = placeholderManifest('Insights');

/** A placeholder: it announces no schema and renders nothing. */
export const insightsPresentationManifest: PresentationManifest = {
  name: 'Insights',
  schemaVersionMap: {},
};
