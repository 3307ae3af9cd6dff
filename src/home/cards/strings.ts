/*
 * Holds the cards' own texts, which `getString` finds by key.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    domain_ingress_ftue_text: 'Get started',
    more: 'More',
    play: 'Play: {title}',
  },
});
