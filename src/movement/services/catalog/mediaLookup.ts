import type { VideoMetadata } from '#platform/media-metadata';

import { notBuiltYet } from '../../common/notBuiltYet';

/** A film that a card can play. */
export interface BraskVideo {
  assetId: string;
  title: string;
  videoUri: string;
  thumbnailUrl?: string;
}

/** By their ids. One that the service doesn't know is missing. */
export const fetchVideosByAssetIds = (
  _assetIds: readonly string[],
): Promise<ReadonlyMap<string, VideoMetadata>> => notBuiltYet();

/** In the order of the ids. */
export const convertAssetsToBraskVideos = (
  _assetIds: readonly string[],
  _assets: ReadonlyMap<string, VideoMetadata>,
  _title: string,
): BraskVideo[] => [];
