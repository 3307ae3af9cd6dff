import { pictureIdOf } from '../../mediaMetadata/contentMedia';

export type Domain = 'ACTIVITY' | 'SLEEP' | 'NUTRITION' | 'MINDFULNESS' | 'TONE' | 'FEATURED';

interface Duration {
  value: number;
  /** The unit of a duration: "MINUTE", "DAY" or "WEEK". */
  unit: string;
  description: string;
}

export interface Provider {
  name: string;
  title: string;
  logoAsset: string;
}

/** The fields that all contents of the catalog share. Pictures and films are named by asset ids. */
export interface Content {
  contentId: string;
  revisionId: string;
  contentType:
    | 'WORKOUT'
    | 'PROGRAM'
    | 'RECIPE'
    | 'AI_WORKOUT'
    | 'SLEEP_SINGLE'
    | 'MINDFULNESS_SINGLE'
    | 'CHECK_IN_WORKOUT';
  domainId: Domain;
  title: string;
  /** Short texts, such as a level or a kind. */
  subTitle: string[];
  duration: Duration;
  image: string;
  /** The description in Markdown. */
  description: string;
  provider: Provider;
  /** The content's values for each type of filter: `{ WORKOUT_TYPE: ['YOGA'] }`. */
  traits: Partial<Record<string, readonly string[]>>;
}

export const REVISION = '3';

export const provider = (name: string, title: string): Provider => ({
  name,
  title,
  logoAsset: pictureIdOf(`logo-${slugOf(name)}`),
});

export const minutes = (value: number): Duration => ({
  value,
  unit: 'MINUTE',
  description: `${value} min`,
});

/** Makes an id from a title: "Morning walk" becomes "morning-walk". */
export const slugOf = (title: string) =>
  title
    .toLowerCase()
    .replaceAll(/[^a-z0-9]+/g, '-')
    .replaceAll(/^-|-$/g, '');
