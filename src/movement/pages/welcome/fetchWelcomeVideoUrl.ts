/*
 * Finds the welcome film in two steps, from the catalog item to its asset and from the asset to
 * its location, and mirrors the progress in the store as loading, address or error. The welcome
 * page looks for the stored address first and calls this when there is none that is still valid.
 */
import { dispatch, getActionCreators } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { createCustomError, THIRTY_MINUTES_MS, withoutQuery } from '#platform/utilities';

import { clientConfigParams } from '../../base/configuration';
import { loadIntoStore } from '../../base/forPerson';
import { log } from '../../base/log';
import { fetchVideosByAssetIds, getItemById } from '../../services/catalog';

const WelcomeVideoError = createCustomError('WelcomeVideoError');

async function findWelcomeVideo(): Promise<string> {
  const itemId = clientConfigParams.braskFtueCatalogId;
  log.info(`Retrieving catalog item for brask welcome video (FTUE), id ${itemId}`);
  // An empty answer leaves item undefined, which ends in the error about the catalog below.
  const [item] = await getItemById([itemId], 'WelcomeVideo');
  const assetId = item?.exercises[0]?.captureVideo.id;
  if (!assetId) throw new WelcomeVideoError(`The catalog has no film for ${itemId}`);

  const video = (await fetchVideosByAssetIds([assetId])).get(assetId);
  if (!video) throw new WelcomeVideoError(`Missing location for videoId ${assetId}`);
  // The log gets the address without its query, while the caller gets it whole.
  log.info(
    `Successfully got video url for welcome video ${assetId}: ${withoutQuery(video.location)}`,
  );
  return video.location;
}

/** Gives the film's address, and stores it. An error is stored too. */
export const fetchWelcomeVideoUrl = braskMetrics.decorateAsync('fetchWelcomeVideoUrl')(
  (): Promise<string> => {
    const actions = getActionCreators();
    dispatch(actions.setWelcomeVideoUrlLoading());
    return loadIntoStore('error retrieving welcome video URL', findWelcomeVideo, {
      // The expiry is a point in time, 1,800,000 ms after the address arrived, not after the
      // request began.
      keep: (url) => dispatch(actions.setWelcomeVideoUrl(url, Date.now() + THIRTY_MINUTES_MS)),
      fail: (error) => dispatch(actions.setWelcomeVideoUrlError(error)),
    });
  },
);
