import type { Core, ZPXVersionedObject } from '#presentation/schema';

import type { Slot } from '../Slot';

export interface StrategyOptions {
  /** The records of the custom metadata providers for this slot. */
  metadataList: readonly Core.CustomMetadata[];
}

/** Fills a slot on the phone, without the service. */
export interface ClientPlacementStrategy extends Slot {
  /** The strategy's name in placements, logs and metrics. */
  placementProvider: string;
  /**
   * Returns the widgets. It has a minute, or five seconds if it comes with a request. If it fails
   * or takes longer, its widgets are missing.
   */
  getWidgets(options: StrategyOptions): Promise<readonly ZPXVersionedObject[]>;
}
