import { defaultRemoteConfig, type CardSetType, type HomePageRemoteConfig } from '#home/feed';

export interface CardsDealerConfiguration {
  dynamicSetSlots: readonly string[];
  staticSetSlots: readonly string[];
  setPattern: readonly CardSetType[];
  limitOfOneDomainCardPerFeedSlots: readonly string[];
}

/** Slots whose cards aren't dealt: they are below the feed, under a title of their own. */
export const featuredContentSlots: readonly string[] = ['discovery'];

export function toDealerConfiguration(document: HomePageRemoteConfig): CardsDealerConfiguration {
  return {
    dynamicSetSlots: document.dynamicSetSlots,
    staticSetSlots: document.staticSetSlots,
    setPattern: document.cardsDealerSetPattern,
    limitOfOneDomainCardPerFeedSlots: document.limitOfOneDomainCardPerFeedSlots,
  };
}

export const defaultCardsDealerConfiguration = toDealerConfiguration(defaultRemoteConfig);
