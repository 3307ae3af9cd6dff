/*
 * Offers a single lookup and leaves the field, the button and the printed answer to AssetLookup.
 */
import { getMediaMetadataMapForAssetIds } from '#platform/media-metadata';

import { DeveloperPage } from '../parts/DeveloperPage';
import { Note } from '../parts/texts';
import { AssetLookup } from './AssetLookup';

/**
 * Kept outside the component so the function stays the same between renders: AssetLookup finds the
 * running button by comparing functions.
 */
const LOOKUPS = { 'Get items': (assetIds: string[]) => getMediaMetadataMapForAssetIds(assetIds) };

export default function MediaMetadataClientDebugPage() {
  return (
    <DeveloperPage title="Media metadata">
      <Note>
        Asks the resolver itself. It gives an asset's video if there is one, else its image.
      </Note>
      <AssetLookup lookups={LOOKUPS} />
    </DeveloperPage>
  );
}
