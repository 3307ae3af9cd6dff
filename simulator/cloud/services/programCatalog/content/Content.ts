import type { Domain } from '#platform/catalog';
import type { ContentDuration, ContentProvider, ContentTypeName } from '#programs/base';

import { pictureIdOf } from '../../mediaMetadata/contentMedia';

/** What all that the catalog offers has in common. */
export interface Content {
  contentId: string;
  revisionId: string;
  contentType: ContentTypeName;
  domainId: Domain;
  title: string;
  /** On its card. */
  subTitle: string[];
  /** In Markdown. */
  description: string;
  /** The id of its picture. */
  image: string;
  duration: ContentDuration;
  provider: ContentProvider;
  /** What it answers to each type of filter: `{ WORKOUT_TYPE: ['YOGA'] }`. */
  traits: Partial<Record<string, readonly string[]>>;
}

export const REVISION = '3';

export const provider = (name: string, title: string): ContentProvider => ({
  name,
  title,
  logoAsset: pictureIdOf(`body-${slugOf(name)}`),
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
