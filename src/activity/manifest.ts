import { placeholderManifest } from '#core/manifest';

export const activityManifest = placeholderManifest('Activity', 'activityDomain');

declare module '#core/store' {
  interface DomainSlices {
    activityDomain: undefined;
  }
}
