/*
 * Offers separate lookups for videos and images, where each becomes a button of AssetLookup.
 */
import { MediaMetadataClient } from '#platform/media-metadata';

import { DeveloperPage } from '../parts/DeveloperPage';
import { Note } from '../parts/texts';
import { AssetLookup } from './AssetLookup';

/**
 * The methods are passed on without their object and are later called as plain functions, so they
 * must work without "this".
 */
const LOOKUPS = {
  'Get videos': MediaMetadataClient.getVideoMetadataMapForAssetIds,
  'Get images': MediaMetadataClient.getImageSrcMapForAssetIds,
};

export default function MediaMetadataClientWrapperDebugPage() {
  return (
    <DeveloperPage title="Media client">
      <Note>Asks as the domains do, through the client that was registered at the start.</Note>
      <AssetLookup lookups={LOOKUPS} />
    </DeveloperPage>
  );
}
