import type { CatalogCard, ContentDuration, ContentProvider } from '#programs/base';

import { pictureIdOf } from '../../mediaMetadata/contentMedia';

type OnItsCard =
  | 'contentId'
  | 'revisionId'
  | 'contentType'
  | 'domainId'
  | 'title'
  | 'subTitle'
  | 'duration'
  | 'image';

/** What all that the catalog offers has in common. */
export interface Content extends Required<Pick<CatalogCard, OnItsCard>> {
  /** In Markdown. */
  description: string;
  provider: ContentProvider;
  /** What it answers to each type of filter: `{ WORKOUT_TYPE: ['YOGA'] }`. */
  traits: Partial<Record<string, readonly string[]>>;
}

export const REVISION = '3';

export const provider = (name: string, title: string): ContentProvider => ({
  name,
  title,
  logoAsset: pictureIdOf(`logo-${slugOf(name)}`),
});

export const minutes = (value: number): ContentDuration => ({
  value,
  unit: 'MINUTE',
  description: `${value} min`,
});

/** "Morning walk" has the id "morning-walk". */
export const slugOf = (title: string) =>
  title
    .toLowerCase()
    .replaceAll(/[^a-z0-9]+/g, '-')
    .replaceAll(/^-|-$/g, '');
