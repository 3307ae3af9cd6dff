import {
  storage,
  type BaseServices,
  type ErrorCodes,
  type MetricClients,
} from '#camera-workouts/base';
import {
  aiwActionCreators,
  checkInExperienceOf,
  createExperienceState,
  getAiwState,
  workoutExerciseTypeIds,
  type CheckInCatalogWorkout,
  type HostedAssets,
  type RExperienceState,
  type RUnresolvedVideoAsset,
} from '#camera-workouts/slice';
import {
  DirNames,
  SetupPrecondition,
  WorkoutPrecondition,
  type ExerciseTypeId,
} from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { describeError, filterMap } from '#platform/utilities';

import { unresolvedAssetsOf, unresolvedExerciseVideosOf } from '../collections/unresolvedAssets';
import { AiwModelKey, ExerciseTypeIdToFormArvexKey } from '../downloads/artifacts';
import { createArvexCache } from '../downloads/ArvexCache';
import type { AssetDownloader } from '../downloads/AssetDownloader';
import { MediaResolver } from '../downloads/MediaResolver';
import type { LoadedWorkout } from '../LoadedWorkout';
import type { AssetCache } from './AssetCache';
import { assetCachingOrder } from './assetCachingOrder';
import { callPatiently } from './callPatiently';
import { createMoreClips } from './createMoreClips';
import { fetchModels } from './fetchModels';
import { prepareCollections } from './prepareCollections';
import { resolveClips, resolveSounds, type ResolvedClips } from './resolveClips';

/** Prepares a workout's media and models. If a necessary one can't be loaded, the workout ends. */
export interface StoreManagement {
  /** Puts the workout into the store, in its first state. */
  initExperienceState(workout: LoadedWorkout | CheckInCatalogWorkout): void;
  /** Prepares the media for the workout in the store. Never rejects. */
  initializeWorkoutAssets(): Promise<void>;
  /**
   * Returns the models by `AiwModelKey`. Undefined if one is missing, and the workout ends because
   * of it.
   */
  fetchPoseModel(): Promise<HostedAssets | undefined>;
  fetchExerciseModels(): Promise<HostedAssets | undefined>;
  /** Loads an exercise's clips. Waits while there is no network. Never rejects. */
  resolveAndPrefetchExerciseTypeVideos(exerciseTypeId: ExerciseTypeId): Promise<void>;
}

type Services = Pick<
  BaseServices,
  | 'logger'
  | 'fileSystem'
  | 'preconditions'
  | 'statumState'
  | 'signal'
  | 'fatalError'
  | 'analyticsEventLogger'
> & {
  metrics: Pick<MetricClients, 'assets'>;
  assetDownloader: AssetDownloader;
  assetsCache: AssetCache;
};

const keepCached = (videos: HostedAssets): HostedAssets =>
  new Map([...videos].filter(([, { shouldBeCached }]) => shouldBeCached));

/** Whether the clip plays before the first exercise. */
function isInitial({ videoMediaId }: RUnresolvedVideoAsset, experience: RExperienceState): boolean {
  const { ftueVideo, fullStageVideos } = experience.workoutProperties;
  const { trainerIntro, workoutOverviewCard, warmup, warmupCompleteCard } = fullStageVideos;
  return [ftueVideo, trainerIntro, workoutOverviewCard, warmup, warmupCompleteCard].some(
    (video) => video?.videoMediaId === videoMediaId,
  );
}

export function createStoreManagement(services: Services): StoreManagement {
  const { logger: log, assetsCache, fatalError, preconditions, signal, statumState } = services;
  // Models and collections share a directory. Their keys keep them apart.
  const artifactCache = createArvexCache({ ...services, dirName: DirNames.ASSET_COLLECTION });

  /** Loads something that the workout needs. If that fails, the workout ends. */
  async function insistOn<Result>(
    code: ErrorCodes,
    fetch: () => Promise<Result>,
    contentId?: string,
  ): Promise<Result | undefined> {
    try {
      return await fetch();
    } catch (error) {
      if (signal.aborted) return undefined;
      log.error(`Error while initializing workout assets: ${describeError(error)}`);
      fatalError.onError(getAiwState().experienceState.experienceStage, code, contentId, error);
      return undefined;
    }
  }

  async function cacheClips(
    { images, videos }: ResolvedClips,
    order?: ReadonlyMap<string, number>,
  ): Promise<void> {
    if (await storage.debug.disableAssetsCaching.readOrDefault()) {
      log.info('Not caching assets');
      return;
    }
    try {
      await Promise.all([
        assetsCache.cacheAssets('images', images, order),
        assetsCache.cacheAssets('videos', videos, order),
      ]);
    } catch (error) {
      // The clips can still be played from their addresses.
      log.error(`Clips can't be kept on the phone: ${describeError(error)}`);
    }
  }

  async function resolveWorkout(): Promise<ResolvedClips[]> {
    const { assets, experienceState } = getAiwState();
    const unresolved = unresolvedAssetsOf(experienceState, assets.reducedVideoCollection);
    const initial = unresolved.filter((asset) => isInitial(asset, experienceState));
    const later = unresolved.filter((asset) => !isInitial(asset, experienceState));

    preconditions.startProcessing(SetupPrecondition.INITIAL_ASSETS_RESOLVED);
    const hostedInitialAssets = await resolveClips(services, initial);
    preconditions.resolve(SetupPrecondition.INITIAL_ASSETS_RESOLVED);

    preconditions.startProcessing(WorkoutPrecondition.ASSETS_RESOLVED);
    const [hostedExperienceAssets] = await Promise.all([
      resolveClips(services, later),
      resolveSounds(services, assets.audioCollection),
    ]);
    preconditions.resolve(WorkoutPrecondition.ASSETS_RESOLVED);
    return [hostedInitialAssets, hostedExperienceAssets];
  }

  /** Loads the picture above the results. It's optional. */
  async function resolveThumbnail(): Promise<void> {
    const { workoutThumbnail } = getAiwState().experienceState.workoutProperties;
    if (!workoutThumbnail) return;
    try {
      const found = await callPatiently(signal, () =>
        MediaResolver.resolveImageMediaUris([workoutThumbnail]),
      );
      dispatch(aiwActionCreators.updateImageAssets(found));
    } catch (error) {
      log.warn(`The workout's picture can't be found: ${describeError(error)}`);
    }
  }

  async function prepareInteractive(): Promise<void> {
    const prepare = async () => {
      await prepareCollections({ ...services, artifactCache }, getAiwState().experienceState);
      return true;
    };
    if (!(await insistOn('ASSET_COLLECTION_FETCH', prepare))) return;
    const resolved = await insistOn('MANDATORY_ASSETS_FETCH', resolveWorkout);
    if (!resolved) return;

    const fetchMoreAssetsLike = createMoreClips(services, async (asset) =>
      cacheClips(await resolveClips(services, [asset])),
    );
    statumState.subscribeWith(
      'fetchMoreAssetsLikeVideo',
      ({ experienceState }) => experienceState.interactiveState.videosAlreadyPlayed.at(-1),
      (played) => played && fetchMoreAssetsLike(played.catalogVideo),
    );

    await resolveThumbnail();
    const { assets, experienceState } = getAiwState();
    const order = assetCachingOrder(experienceState, assets.reducedVideoCollection);
    for (const { images, videos } of resolved) {
      await cacheClips({ images, videos: keepCached(videos) }, order);
    }
    log.info('Finished Downloading all needed assets');
  }

  /** Finds the address of a check-in's video, from which it's played. */
  async function prepareFilm(mediaId: string): Promise<void> {
    preconditions.startProcessing(SetupPrecondition.INITIAL_ASSETS_RESOLVED);
    preconditions.startProcessing(WorkoutPrecondition.ASSETS_RESOLVED);
    const resolve = async () => {
      const film = await MediaResolver.resolveVideoMediaUris([mediaId]);
      if (film.get(mediaId)?.hostedUri) return film;
      throw new Error(`The film ${mediaId} has no address`);
    };
    const film = await insistOn(
      'MANDATORY_ASSETS_FETCH',
      () => callPatiently(signal, resolve),
      mediaId,
    );
    if (!film) return;
    dispatch(aiwActionCreators.updateVideoAssets(film));
    preconditions.resolve(SetupPrecondition.INITIAL_ASSETS_RESOLVED);
    preconditions.resolve(WorkoutPrecondition.ASSETS_RESOLVED);
  }

  return {
    initExperienceState(workout) {
      const experience =
        'workoutMetadata' in workout
          ? checkInExperienceOf(workout)
          : createExperienceState({
              workoutProperties: workout.workoutProperties,
              interactiveState: {
                rounds: workout.rounds,
                videosInPlaylist: [],
                videosAlreadyPlayed: [],
              },
            });
      dispatch(aiwActionCreators.setExperience(experience));
    },

    initializeWorkoutAssets() {
      const { checkInState, workoutMode } = getAiwState().experienceState;
      return workoutMode === 'CheckIn'
        ? prepareFilm(checkInState.workoutVideoMediaId)
        : prepareInteractive();
    },

    fetchPoseModel: () =>
      insistOn('MODELS_FETCH', () =>
        fetchModels(services, artifactCache, SetupPrecondition.ZN_POSE_MODEL, [
          AiwModelKey.POSE_MSRA,
        ]),
      ),

    fetchExerciseModels() {
      const { experienceState } = getAiwState();
      const types = workoutExerciseTypeIds(experienceState.workoutMode, experienceState);
      const ofForm = filterMap(types, (type) => ExerciseTypeIdToFormArvexKey[type]);
      return insistOn('MODELS_FETCH', () =>
        fetchModels(services, artifactCache, WorkoutPrecondition.ZN_EXERCISE_MODELS, [
          AiwModelKey.REPS_COUNT,
          ...new Set(ofForm),
        ]),
      );
    },

    async resolveAndPrefetchExerciseTypeVideos(exerciseTypeId) {
      const { reducedVideoCollection } = getAiwState().assets;
      const clips = unresolvedExerciseVideosOf(reducedVideoCollection, exerciseTypeId);
      const resolved = await insistOn('MANDATORY_ASSETS_FETCH', () =>
        resolveClips(services, clips),
      );
      if (resolved) await cacheClips(resolved);
    },
  };
}
