import { loadWhenShown } from '#core/manifest';

/** A carousel of the programs of some domains. */
export const RelatedLabsWidget = loadWhenShown(async () => ({
  default: (await import('#programs/cards')).RelatedLabsWidget,
}));
