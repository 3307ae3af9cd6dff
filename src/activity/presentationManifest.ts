import type { PresentationManifest } from '#presentation/client';

/** A placeholder: it announces no schema and renders nothing. */
export const activityPresentationManifest: PresentationManifest = {
  name: 'Activity',
  schemaVersionMap: {},
};
