import type { AllLists } from '#shopping-list/contract';

import type { Press } from '../queue/Press';

export interface CsrfToken {
  name: string;
  value: string;
}

export interface BrandMetadata {
  brandType: string;
  brandList: { id: string; image: string; brandRoles: string[] }[];
  expireTime: Date;
}

export interface SdkState {
  /** As the person sees them: the service's last answer with the waiting changes on top. */
  list: { allLists: AllLists };
  /** What isn't done yet, oldest first. */
  activityQueue: { queue: readonly Press[] };
  network: {
    isOnline: boolean;
    /** When that changed, in epoch milliseconds. */
    networkStateChangeTime: number;
  };
  csrf: { csrfTokens: readonly CsrfToken[] };
  shoppingMetadata: { shoppingMetadataList: readonly BrandMetadata[] };
}
