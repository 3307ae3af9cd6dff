import { placeholderManifest } from '#core/manifest';

export const accessoryFeedCardsManifest = placeholderManifest('AccessoryFeedCards');
