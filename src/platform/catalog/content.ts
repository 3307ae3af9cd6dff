import type { MemberOf } from './MemberOf';

/** How a program learns whether a person kept to it on a day. */
export const CollectionType = {
  AUTO: 'AUTO',
  MEDIA: 'MEDIA',
  BOOLEAN: 'BOOLEAN',
  QUANTITY: 'QUANTITY',
} as const;
export type CollectionType = MemberOf<typeof CollectionType>;

export const Domain = {
  ACTIVITY: 'ACTIVITY',
  SLEEP: 'SLEEP',
  NUTRITION: 'NUTRITION',
  MINDFULNESS: 'MINDFULNESS',
  TONE: 'TONE',
} as const;
export type Domain = MemberOf<typeof Domain>;

export const MediaAsset = {
  TypeEnum: { Audio: 'Audio', Picture: 'Picture', Video: 'Video' },
} as const;
