import type { MemberOf } from './MemberOf';

/** How a program learns whether a person kept to it on a day. */
export const CollectionType = {
  AUTO: 'AUTO',
  MEDIA: 'MEDIA',
  BOOLEAN: 'BOOLEAN',
  QUANTITY: 'QUANTITY',
} as const;
export type CollectionType = MemberOf<typeof CollectionType>;

/** A media workout, a program of several days, a recipe and others. */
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

/** How far a person is with some content. */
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
  /** A choice from all others: no content belongs to it. */
  FEATURED: 'FEATURED',
} as const;
export type Domain = MemberOf<typeof Domain>;

export const MediaAsset = {
  TypeEnum: { Audio: 'Audio', Picture: 'Picture', Video: 'Video' },
} as const;

/** How a content stands in a person's list: so far they can only save it. */
export const CustomerContentAssociationType = { BOOKMARK: 'BOOKMARK' } as const;

/** What the main button of a content's page does: so far it only starts the content. */
export const CustomerTriggeredActionIntent = { StartLab: 'StartLab' } as const;

export const NutrientUnit = { Cal: 'cal', G: 'g', Mg: 'mg', Mcg: 'mcg', IU: 'IU' } as const;
export type NutrientUnit = MemberOf<typeof NutrientUnit>;
