import { placeholderManifest } from '#core/manifest';
import type { PresentationManifest } from '#presentation/client';

export const activityManifest = placeholderManifest('Activity', 'activityDomain');

/** A placeholder: it announces no schema and renders nothing. */
export const activityPresentationManifest: PresentationManifest = {
  name: 'Activity',
  schemaVersionMap: {},
};

declare module '#core/store' {
  interface DomainSlices {
    activityDomain: undefined;
  }
}
