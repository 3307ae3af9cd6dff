/*
 * Fills the store with the clips and sounds of one workout, from a collection inside the
 * application and two fetched ones. The newcomer clip is prepared alongside the downloads, so it
 * doesn't wait for the catalog. Once both are done, the clips are merged, reduced to the workout
 * and stored, and the ones played once are picked from the result. If any of these loads fails,
 * the whole preparation rejects, even though the newcomer clip may already be in the store.
 */
import type { BaseServices } from '#camera-workouts/base';
import {
  aiwActionCreators,
  getAiwState,
  UnresolvedVideoAssetFromVideo,
  type CatalogSound,
  type CatalogVideo,
  type RExperienceState,
} from '#camera-workouts/slice';
import { dispatch } from '#core/store';

import { parseAudioCollectionJs, parseVideoCollectionJs } from '../collections/parseCollections';
import { populateWorkoutVideos } from '../collections/populateWorkoutVideos';
import { reduceVideoCollection } from '../collections/reduceVideoCollection';
import { ANY_INSTRUCTOR, describeWorkoutClips, fits } from '../collections/workoutClips';
import { ArvexArtifacts } from '../downloads/artifacts';
import type { ArvexCache } from '../downloads/ArvexCache';
import { loadStaticCollection } from '../samples/loadSamples';
import { callPatiently } from './callPatiently';
import { fetchCollection } from './fetchCollection';
import { resolveClips, type ResolutionServices } from './resolveClips';

type Services = ResolutionServices &
  Pick<BaseServices, 'fileSystem'> & { artifactCache: ArvexCache };

/**
 * Prepares the clip for newcomers. It's part of the application, as the instructions begin with it.
 */
async function prepareNewcomerClip(
  services: Services,
  experience: RExperienceState,
): Promise<CatalogVideo[]> {
  services.logger.info('Preparing static video collection');
  const { ftueVideo: description } = describeWorkoutClips(experience);
  const videos = parseVideoCollectionJs(await loadStaticCollection());
  const ftueVideo = videos.find((video) => fits(video, description));
  if (!ftueVideo) return [];

  // The other slots stay empty for now. The later call of populateWorkoutVideos fills them from
  // the reduced collection.
  dispatch(
    aiwActionCreators.populateWorkoutVideos({ ftueVideo, stageVideos: {}, roundOutros: [] }),
  );
  await resolveClips(services, [UnresolvedVideoAssetFromVideo(ftueVideo)]);
  return [ftueVideo];
}

function fetchCollections(services: Services): Promise<[CatalogVideo[], CatalogSound[]]> {
  const { AUDIO_COLLECTION, TEST_VIDEO_COLLECTION, VIDEO_COLLECTION } = ArvexArtifacts;
  const { isTestCollectionEnabled } = getAiwState().generalState;
  const videos = isTestCollectionEnabled ? TEST_VIDEO_COLLECTION : VIDEO_COLLECTION;
  // Both fetches form one attempt, so a repeated call of this function starts both again.
  return callPatiently(services.signal, () =>
    Promise.all([
      fetchCollection(services, videos, 'videoCollectionFetch', parseVideoCollectionJs),
      fetchCollection(services, AUDIO_COLLECTION, 'audioCollectionFetch', parseAudioCollectionJs),
    ]),
  );
}

/**
 * Notes in the store which clips and sounds the workout can play. Their addresses are found later.
 */
export async function prepareCollections(
  services: Services,
  experience: RExperienceState,
): Promise<void> {
  const [newcomerClips, [videos, sounds]] = await Promise.all([
    prepareNewcomerClip(services, experience),
    fetchCollections(services),
  ]);
  // The application's own clip goes first, so a search that takes the first fitting clip finds it
  // before a fetched one.
  const { workoutVideoCollection, reducedVideoCollection } = reduceVideoCollection(
    [...newcomerClips, ...videos],
    experience,
    getAiwState().profileState.isFirstTimeUser,
  );
  const instructors = [experience.workoutProperties.instructor, ANY_INSTRUCTOR];
  dispatch(aiwActionCreators.setVideoCollections(workoutVideoCollection, reducedVideoCollection));
  // Entries without a trainer were given ANY_INSTRUCTOR by the parser, so they are kept beside the
  // trainer's own.
  dispatch(
    aiwActionCreators.setAudioCollection(
      sounds.filter(({ instructor }) => instructors.includes(instructor)),
    ),
  );
  populateWorkoutVideos(reducedVideoCollection, experience);
  services.logger.info('Updated asset collections in store');
}
