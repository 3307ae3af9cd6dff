import type { PresentationManifest } from '#presentation/client';

/** A placeholder: it announces no schema and renders nothing. */
export const sleepPresentationManifest: PresentationManifest = {
  name: 'Sleep',
  schemaVersionMap: {},
};
