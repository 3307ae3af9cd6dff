import type { DateTime } from 'luxon';

import type { LoadedCard, RegisteredCard } from './cards';
import type { PlacementRequest } from './PlacementRequest';

export interface PresentableDataRequest {
  /** Why cards are asked for: "initialize", "device-sync" or a caller's own word. */
  origin: string;
  /** The number of the round. What a listener yields for an earlier round is dropped. */
  requestId: number;
  /** How long the feed's first deal waits for further cards after the first. 0 on the hub. */
  cacheTimeoutMs: number;
  /**
   * How long the first deal waits for a critical card, and keeps a skeleton for a late one. 0 on
   * the hub.
   */
  aboveTheFoldTimeoutMs: number;
  /** How long a load may take before it is given up. */
  belowTheFoldTimeoutMs: number;
  requestStartDateTime: DateTime;
  requestEndDateTime: DateTime;
  /** Treatments by feature, such as "C" or "T1" for "DeviceBasedHomepageExperience". */
  resolvedTreatmentData?: Readonly<Record<string, string | undefined>>;
}

/** Each batch shows as soon as it is yielded. Yielding no value is like not yielding. */
export type CardBatches<Card> = AsyncGenerator<readonly Card[] | undefined, readonly Card[] | void>;

/** How a domain brings its cards to the home feed or the hub. Made by `lazyListener`. */
export interface PresentableDataListener {
  /** The domain's name in logs, metrics and `requestFeedReload`. It needn't be the manifest's. */
  name: string;
  /** Loads the listener's code. Home calls this before it shows. */
  loadCode?: () => Promise<unknown>;
  /**
   * Registers the domain's cards. A card that is no longer registered leaves the feed. A failure
   * takes no card away.
   */
  registerPresentableData: (request: PresentableDataRequest) => CardBatches<RegisteredCard>;
  /**
   * Loads the cards of one registered card. It may first yield what it has, then what it has
   * fetched.
   *
   * If there is no card to show, it ends without one, and the card leaves the feed. If it can't
   * tell, because a request failed or has no answer, it throws: the card keeps its place and its
   * last figures. `CardState` tells more.
   */
  loadPresentableData: (
    request: PresentableDataRequest,
    card: RegisteredCard,
  ) => CardBatches<LoadedCard>;
  /** The slots of the presentation service that the domain wants on the home page, if any. */
  requestForZpxWidgets?: () => Promise<PlacementRequest | undefined>;
}

export type ListenerName = 'homePageUpdateListener' | 'domainHubUpdateListener';

declare module '#core/manifest' {
  interface DomainManifest {
    homePageUpdateListener?: PresentableDataListener;
    domainHubUpdateListener?: PresentableDataListener;
  }
}
