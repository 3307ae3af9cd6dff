import * as v from 'valibot';

import { CollectionType, Domain, MetricStatistic, NavigationDomain } from '#platform/catalog';
import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';
import type {
  ContentDuration,
  ContentProvider,
  MediaPlaylist,
  NavigationTag,
  ProgramComponents as ProgramComponentsRecord,
  ProgramMetric,
} from '#programs/base';

import { readableRecordOf } from './readableRecordOf';

export const Id = v.pipe(v.string(), v.nonEmpty());
export const Text = v.fallback(v.string(), '');
export const OptionalText = ifReadable(v.string());

export const Duration = v.object({
  value: v.number(),
  unit: v.string(),
  description: Text,
} satisfies FieldsOf<ContentDuration>);

export const Provider = v.object({
  name: v.string(),
  title: OptionalText,
  logoAsset: ifReadable(Id),
} satisfies FieldsOf<ContentProvider>);

const MediaAsset = v.object({ id: Id, type: v.picklist(['Audio', 'Picture', 'Video']) });

export const MediaAssets = readableItemsOf('media', MediaAsset);

/**
 * Broken playlists become empty ones, as their places count: each day of a program has the playlist
 * of its number.
 */
export const Playlists = v.array(
  v.fallback(v.object({ title: Text, assets: MediaAssets } satisfies FieldsOf<MediaPlaylist>), {
    title: '',
    assets: [],
  }),
);

export const Reminder = v.object({
  notificationText: v.string(),
  defaultHour: v.number(),
  defaultMinute: v.number(),
} satisfies FieldsOf<NonNullable<ProgramComponentsRecord['adherenceReminder']>>);

export const Tag = v.object({
  name: v.string(),
  navigationDomain: v.enum(NavigationDomain),
  metricPage: OptionalText,
  descriptionMarkdown: OptionalText,
} satisfies FieldsOf<NavigationTag>);

/**
 * Turns "RestingHeartRate" into "Resting heart rate", and "REMSleepDuration" into "REM sleep
 * duration".
 */
const nameMetric = (key: string) =>
  key.replace(/\B[A-Z](?=[a-z])/g, (letter) => ` ${letter.toLowerCase()}`);

/** A metric. The services send only the key of some. */
const Metric = v.union([
  v.object({
    key: v.string(),
    title: v.string(),
    description: Text,
    statistic: v.fallback(v.enum(MetricStatistic), 'Average'),
  } satisfies FieldsOf<ProgramMetric>),
  v.pipe(
    v.string(),
    v.transform((key): ProgramMetric => ({
      key,
      title: nameMetric(key),
      description: '',
      statistic: 'Average',
    })),
  ),
]);

const Metrics = v.fallback(readableItemsOf('metrics', Metric), []);

export const ProgramComponents = v.object({
  contentId: Id,
  revisionId: v.string(),
  contentTitle: v.string(),
  domain: v.enum(Domain),
  duration: Duration,
  collectionType: v.enum(CollectionType),
  adherencePrompt: Text,
  adherenceReminder: ifReadable(Reminder),
  imageFull: ifReadable(Id),
  provider: Provider,
  primaryMetrics: Metrics,
  secondaryMetrics: Metrics,
  longTermBenefits: ifReadable(v.object({ title: v.string(), description: v.string() })),
  isExperimentNew: v.fallback(v.boolean(), false),
  dailyMediaAssets: ifReadable(Playlists),
  segmentMediaAssets: ifReadable(Playlists),
} satisfies FieldsOf<ProgramComponentsRecord>);

/**
 * Components by content id. A program whose components can't be read has none, and isn't listed.
 */
export const ProgramComponentsById = readableRecordOf("programs' components", ProgramComponents);
