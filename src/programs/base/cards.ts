import type { ContentType, Domain, PageStatus } from '#platform/catalog';

import type { ContentDuration } from './records';

/** What every card of a content is drawn from. */
export interface ContentCardData {
  contentId: string;
  revisionId: string;
  contentType: ContentType;
  domainId: Domain;
  title: string;
  /** Short texts, such as a level or a kind. */
  subTitle: readonly string[];
  /** The picture's address, once it's known. */
  imageSrc?: string;
  /** Stands in the picture: who offers it. */
  imageFooter?: string;
  /** A program's value and unit are shown as they are; of all others the value counts minutes. */
  duration?: ContentDuration;
  badgeStatus?: PageStatus;
  provider?: string;
}

export interface ContentCarouselData {
  header?: string;
  title: string;
  subtitle?: string;
  cardsData: readonly ContentCardData[];
}

/** Which contents the person is in the middle of, or has done, by content id. */
export type BadgingContext = ReadonlyMap<string, PageStatus>;
