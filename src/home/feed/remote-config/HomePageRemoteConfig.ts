import * as v from 'valibot';

export type CardSetType = 'dynamic' | 'static';

export interface HomePageRemoteConfig {
  /** How long the day's first deal waits for further cards after the first. */
  cacheTimeoutMs: number;
  /**
   * How long the first deal waits for a critical card, a skeleton for a late card, and a pull for
   * all cards.
   */
  aboveTheFoldTimeoutMs: number;
  /** How long one card may load. */
  belowTheFoldTimeoutMs: number;
  /** This pattern always contains "dynamic": a deal without it would never end. */
  cardsDealerSetPattern: readonly CardSetType[];
  dynamicSetSlots: readonly string[];
  staticSetSlots: readonly string[];
  /** Registered keys that are neither loaded nor shown. */
  blockedCardKeys: readonly string[];
  /** Static slots in which a domain has one card at most. */
  limitOfOneDomainCardPerFeedSlots: readonly string[];
  featuredContentSize: number;
}

export const defaultRemoteConfig: HomePageRemoteConfig = {
  cacheTimeoutMs: 1000,
  aboveTheFoldTimeoutMs: 5000,
  belowTheFoldTimeoutMs: 12_000,
  cardsDealerSetPattern: ['dynamic', 'static', 'dynamic', 'dynamic', 'static'],
  dynamicSetSlots: ['feed', 'guaranteedScheduled', 'feedDismissable', 'experimental'],
  staticSetSlots: ['education', 'tip', 'ftue', 'recommendedContent', 'scheduled', 'whatsNew'],
  blockedCardKeys: [],
  limitOfOneDomainCardPerFeedSlots: ['education'],
  featuredContentSize: 6,
};

const WholeNumber = v.pipe(v.number(), v.integer(), v.minValue(0));
const Texts = v.array(v.string());
const SetPattern = v.pipe(v.array(v.picklist(['dynamic', 'static'])), v.includes('dynamic'));

/**
 * Reads the remote document. Undefined if a key is missing. A value of the wrong kind gives way to
 * its default.
 */
export function parseRemoteConfig(
  received: Record<string, unknown>,
): HomePageRemoteConfig | undefined {
  if (Object.keys(defaultRemoteConfig).some((key) => received[key] === undefined)) return undefined;

  function read<Key extends keyof HomePageRemoteConfig>(
    key: Key,
    schema: v.GenericSchema<unknown, HomePageRemoteConfig[Key]>,
  ): HomePageRemoteConfig[Key] {
    const parsed = v.safeParse(schema, received[key]);
    return parsed.success ? parsed.output : defaultRemoteConfig[key];
  }

  return {
    cacheTimeoutMs: read('cacheTimeoutMs', WholeNumber),
    aboveTheFoldTimeoutMs: read('aboveTheFoldTimeoutMs', WholeNumber),
    belowTheFoldTimeoutMs: read('belowTheFoldTimeoutMs', WholeNumber),
    cardsDealerSetPattern: read('cardsDealerSetPattern', SetPattern),
    dynamicSetSlots: read('dynamicSetSlots', Texts),
    staticSetSlots: read('staticSetSlots', Texts),
    blockedCardKeys: read('blockedCardKeys', Texts),
    limitOfOneDomainCardPerFeedSlots: read('limitOfOneDomainCardPerFeedSlots', Texts),
    featuredContentSize: read('featuredContentSize', WholeNumber),
  };
}
