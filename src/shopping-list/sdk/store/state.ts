import type { AllLists } from '#shopping-list/contract';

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
  /**
   * The lists as the person sees them: the service's last answer with the waiting changes on top.
   */
  list: { allLists: AllLists; currentListId?: string };
  /** Whether the list service was within reach the last time. */
  network: { isOnline: boolean };
  csrf: { csrfTokens: readonly CsrfToken[] };
  shoppingMetadata: { shoppingMetadataList: readonly BrandMetadata[] };
}
