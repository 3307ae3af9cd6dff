import type { ContentType, Domain, PageStatus } from '#platform/catalog';

import type { ContentDuration } from './records';

/** The data of a card for a content. */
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
  /** A text on the picture that says who offers the content. */
  imageFooter?: string;
  /**
   * The content's length. A program's value and unit are shown as they are. For all others, the
   * value is in minutes.
   */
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

/** Contents that the person has started or done, by their ids. */
export type BadgingContext = ReadonlyMap<string, PageStatus>;
