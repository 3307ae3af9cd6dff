import { placeholderManifest } from '#core/manifest';
import type { PresentationManifest } from '#presentation/client';

export const nutritionManifest = placeholderManifest('Nutrition', 'nutritionDomain');

/** A placeholder: it announces no schema and renders nothing. */
export const nutritionPresentationManifest: PresentationManifest = {
  name: 'Nutrition',
  schemaVersionMap: {},
};

declare module '#core/store' {
  interface DomainSlices {
    nutritionDomain: undefined;
  }
}
