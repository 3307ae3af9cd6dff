import { placeholderManifest } from '#core/manifest';

export const nutritionManifest = placeholderManifest('Nutrition', 'nutritionDomain');

declare module '#core/store' {
  interface DomainSlices {
    nutritionDomain: undefined;
  }
}
