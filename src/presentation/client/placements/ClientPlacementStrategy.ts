import type { Core, ZPXVersionedObject } from '#presentation/schema';

import type { Slot } from '../Slot';

export interface StrategyOptions {
  /** What the custom metadata providers have said for this slot. */
  metadataList: readonly Core.CustomMetadata[];
}

/** Fills a slot on the phone, without the service. */
export interface ClientPlacementStrategy extends Slot {
  /** Its name in placements, logs and metrics. */
  placementProvider: string;
  /**
   * Has a minute, and five seconds if it comes with a request. When it fails or takes longer, the
   * slot goes without its widgets.
   */
  getWidgets(options: StrategyOptions): Promise<readonly ZPXVersionedObject[]>;
}
