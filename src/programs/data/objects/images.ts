/*
 * Collects the ids of the pictures that the slice's pages, saved cards and programs name, and has
 * the addresses of unknown ones loaded. Known addresses are kept for the next start, so those
 * pictures need no request then.
 */
import * as v from 'valibot';

import { dispatch, getActionCreators } from '#core/store';
import { readableItemsOf } from '#platform/utilities';
import { cardsOf, getLabDomain, type LabDomainState } from '#programs/base';

import { updateMediaAssets } from '../services';
import { keepInCache } from './restoring';

/** Lists every picture that the slice names. */
function imageIdsOf(labDomain: LabDomainState): string[] {
  // An entry has no config until its first page is there. The empty list makes `flatMap` leave
  // such entries out.
  const pages = [
    labDomain.programsBrowsePageConfigs,
    labDomain.workoutsBrowsePageConfigs,
    labDomain.sleepSinglesBrowsePageConfigs,
    labDomain.mindfulnessSinglesBrowsePageConfigs,
    labDomain.recipesBrowsePageConfigs,
    labDomain.relatedLabsConfigs,
    labDomain.contentCarousels,
    labDomain.bookmarksContentCarousels,
  ].flatMap((configs) => [...configs.values()].flatMap(({ config }) => config ?? []));
  const cards = [
    ...pages.flatMap(({ browsePageItems }) => cardsOf(browsePageItems)),
    ...(labDomain.savedCards ?? []),
  ];
  const programs = [
    labDomain.activeProgramContentIdsToProgramComponents,
    labDomain.completedProgramContentIdsToProgramComponents,
  ].flatMap((components) => Object.values(components));

  // Images and logos may be missing, so undefined ids are filtered out at the end.
  return [
    ...cards.flatMap(({ image, brandLogo }) => [image, brandLogo]),
    ...programs.flatMap(({ imageFull, provider }) => [imageFull, provider.logoAsset]),
  ].filter((id) => id !== undefined);
}

/** Finds the addresses of pictures that the slice doesn't know yet. */
export async function refreshImages(): Promise<void> {
  const labDomain = getLabDomain();
  const missing = imageIdsOf(labDomain).filter((id) => !labDomain.labImageIdsToSrc.has(id));
  // Several cards may name the same picture, such as a shared logo. The set has each id requested
  // once, and without missing ids there's no request.
  if (missing.length > 0) await updateMediaAssets([...new Set(missing)]);
}

keepInCache({
  key: 'imageIds',
  version: () => 1,
  schema: readableItemsOf('stored addresses', v.tuple([v.string(), v.string()])),
  getSource: (labDomain) => labDomain.labImageIdsToSrc,
  // A map would turn into an empty object in JSON, so it's stored as pairs of id and address.
  toStored: (addresses) => [...addresses],
  restore: (addresses) => dispatch(getActionCreators().setLabImageIdsToSrc(new Map(addresses))),
});
