import type { LoadedCard } from '#home/contract';
import type { Domain } from '#platform/catalog';
import type { UserExperimentInstance } from '#programs/base';

/** In the feed's logs, and for a reload. */
export const LISTENER_NAME = 'discover';

/** With a program's instance id behind it, the key of its card. */
export const resultCardKey = 'pct://labs/ResultsCard';
export const whatsNewRecipesCardKey = 'pct://labs/whatsNewRecipesCard';
export const whatsNewBookmarksCardKey = 'pct://labs/whatsNewBookmarksCard';

export interface ResultsCardData {
  experimentDomain: Domain;
  experimentTitle: string;
  /** A program may have no picture. */
  imageSrc?: string;
  userExperimentInstance: UserExperimentInstance;
}

export type ResultsFeedCard = LoadedCard<ResultsCardData>;
