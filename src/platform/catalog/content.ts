import type { MemberOf } from './MemberOf';

/** How a program learns whether a person kept to it on a day. */
export const CollectionType = {
  AUTO: 'AUTO',
  MEDIA: 'MEDIA',
  BOOLEAN: 'BOOLEAN',
  QUANTITY: 'QUANTITY',
} as const;
export type CollectionType = MemberOf<typeof CollectionType>;

/** The kinds of content, such as a media workout, a program of several days or a recipe. */
export const ContentType = {
  WORKOUT: 'WORKOUT',
  PROGRAM: 'PROGRAM',
  RECIPE: 'RECIPE',
  AIWORKOUT: 'AI_WORKOUT',
  SLEEPSINGLE: 'SLEEP_SINGLE',
  MINDFULNESSSINGLE: 'MINDFULNESS_SINGLE',
  CHECKINWORKOUT: 'CHECK_IN_WORKOUT',
} as const;
export type ContentType = MemberOf<typeof ContentType>;

/** The person's progress with a content. */
export const PageStatus = {
  New: 'New',
  InProgress: 'InProgress',
  Completed: 'Completed',
  None: 'None',
} as const;
export type PageStatus = MemberOf<typeof PageStatus>;

export const Domain = {
  ACTIVITY: 'ACTIVITY',
  SLEEP: 'SLEEP',
  NUTRITION: 'NUTRITION',
  MINDFULNESS: 'MINDFULNESS',
  TONE: 'TONE',
  /** This is a selection from all other domains, and no content belongs to it. */
  FEATURED: 'FEATURED',
} as const;
export type Domain = MemberOf<typeof Domain>;

export const MediaAsset = {
  TypeEnum: { Audio: 'Audio', Picture: 'Picture', Video: 'Video' },
} as const;

/** The relation between a content and a person's list. So far, people can only save it. */
export const CustomerContentAssociationType = { BOOKMARK: 'BOOKMARK' } as const;

/** The action of the main button on a content's page. So far, it only starts the content. */
export const CustomerTriggeredActionIntent = { StartLab: 'StartLab' } as const;

export const NutrientUnit = { Cal: 'cal', G: 'g', Mg: 'mg', Mcg: 'mcg', IU: 'IU' } as const;
export type NutrientUnit = MemberOf<typeof NutrientUnit>;
