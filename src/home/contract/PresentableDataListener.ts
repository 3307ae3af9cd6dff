import type { DateTime } from 'luxon';

import type { LoadedCard, RegisteredCard } from './cards';
import type { PlacementRequest } from './PlacementRequest';

export interface PresentableDataRequest {
  /** Why cards are asked for: "initialize", "device-sync" or a caller's own word. */
  origin: string;
  /** Rises with each new round. What a listener yields for an earlier one is dropped. */
  requestId: number;
  /** How long the feed's first deal waits for further cards after the first. 0 on the hub. */
  cacheTimeoutMs: number;
  /** How long it waits for a critical card, and keeps a skeleton for a late one. 0 on the hub. */
  aboveTheFoldTimeoutMs: number;
  /** A load that takes longer is left behind. */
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
  /** Home has it loaded before it shows. */
  loadCode?: () => Promise<unknown>;
  /** A card that it no longer registers leaves the feed. One that fails takes no card away. */
  registerPresentableData: (request: PresentableDataRequest) => CardBatches<RegisteredCard>;
  /**
   * Runs for each registered card. It may first yield what it has, then what it has fetched.
   *
   * To say that there is nothing, it ends without a card, and the card leaves the feed. When that
   * isn't known, because a question failed or its answer is missing, it throws: the card keeps its
   * place and its last figures. `CardState` tells more.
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
