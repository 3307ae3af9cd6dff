/*
 * Loads the test collection, checks its shape and narrows it by text and filters. `FILTERS` is the
 * centre: its keys give the labels that can be chosen, and its functions read the value that a
 * choice is compared with. A new filter therefore starts with an entry there.
 */
import * as v from 'valibot';

import { fileSystem } from '#camera-workouts/base';
import { createAssetDownloader } from '#camera-workouts/content';
import { AiwLogger } from '#camera-workouts/vocabulary';

import { fetchTestCollectionFromArvex } from './fetchTestCollectionFromArvex';

/**
 * The schema and the type derived from it share one name. A missing `contentId` becomes an empty
 * string, so `narrowAssets` can search it without a check.
 */
const TestAsset = v.object({
  _filename: v.string(),
  _changedOn: v.string(),
  _videoShouldHaveCC: v.boolean(),
  contentId: v.optional(v.string(), ''),
  videoMediaId: v.string(),
  videoFirstFrameMediaId: v.string(),
  exerciseTypeId: v.string(),
  instructor: v.string(),
  videoType: v.string(),
  angle: v.string(),
  identifier: v.union([v.string(), v.number()]),
});
export type TestAsset = v.InferOutput<typeof TestAsset>;

/**
 * The list is parsed as a whole, so a single entry of the wrong shape rejects the entire load.
 */
export async function loadTestAssets(): Promise<TestAsset[]> {
  const assetDownloader = createAssetDownloader({ logger: AiwLogger, fileSystem });
  const path = await fetchTestCollectionFromArvex(fileSystem, assetDownloader);
  return v.parse(v.array(TestAsset), await fileSystem.fetchLocalJsonFile(path));
}

/** The field for each filter. */
export const FILTERS = {
  'Exercise Type ID': ({ exerciseTypeId }: TestAsset) => exerciseTypeId,
  Instructor: ({ instructor }: TestAsset) => instructor,
  'Video Type': ({ videoType }: TestAsset) => videoType,
  Angle: ({ angle }: TestAsset) => angle,
  // An identifier may be a number in the file. As text, 12 matches the chosen '12'.
  Identifier: ({ identifier }: TestAsset) => String(identifier),
  'Content changed On': ({ _changedOn }: TestAsset) => _changedOn,
  'Content Selection': ({ _videoShouldHaveCC }: TestAsset) =>
    _videoShouldHaveCC ? 'with captions' : 'without captions',
};
export type FilterLabel = keyof typeof FILTERS;
export type ChosenFilters = Readonly<Partial<Record<FilterLabel, string>>>;

const FILTER_ENTRIES = Object.entries(FILTERS);

/**
 * Keeps clips whose file name or content id contains the text, in either case, and that match
 * every chosen filter. The order of the clips is kept.
 */
export function narrowAssets(
  assets: readonly TestAsset[],
  text: string,
  chosen: ChosenFilters,
): TestAsset[] {
  // Blank input trims to an empty string, which every name contains, so it narrows nothing.
  const wanted = text.trim().toLowerCase();
  // `Object.entries` gives plain string labels, and this wider type lets them be used as keys.
  const values: Readonly<Partial<Record<string, string>>> = chosen;
  // A filter that isn't chosen falls back to the clip's own value and so matches. With only Angle
  // set to 'A', a clip with angle 'B' fails on 'A' === 'B', while its other fields equal
  // themselves.
  return assets.filter(
    (asset) =>
      [asset._filename, asset.contentId].some((name) => name.toLowerCase().includes(wanted)) &&
      FILTER_ENTRIES.every(([label, read]) => (values[label] ?? read(asset)) === read(asset)),
  );
}
