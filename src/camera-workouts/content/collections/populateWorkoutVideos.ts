/*
 * Picks the clips that a workout plays once and writes them to the store in one dispatch.
 * describeWorkoutClips says what each slot needs, and the first clip that fits fills it, so the
 * order of the collection decides between several takes. A slot without a match gets a placeholder
 * and an error in the log, and nothing is thrown.
 */
import { ComponentTag } from '#camera-workouts/base';
import {
  aiwActionCreators,
  type CatalogVideo,
  type RExperienceState,
  type VideoDescription,
} from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import { PLACEHOLDER_VIDEO, randomPlaceholderMediaId } from '../downloads/placeholders';
import { describeWorkoutClips, fits } from './workoutClips';

const log = AiwLogger.withTag(ComponentTag.PopulateWorkoutVideos);

/** Finds a clip in the collection. If it's missing, the workout continues with a placeholder. */
function findInVideoCollection(
  videos: readonly CatalogVideo[],
  description: VideoDescription,
): CatalogVideo {
  const found = videos.find((video) => fits(video, description));
  if (found) return found;
  log.error(`Couldnt find any fitting video for ${JSON.stringify(description)}`);
  // Each placeholder gets a random id of its own, so that two missing clips can be told apart
  // where clips are keyed by id.
  return { ...PLACEHOLDER_VIDEO, videoMediaId: randomPlaceholderMediaId() };
}

/** Adds the clips to the store that a workout plays once. */
export function populateWorkoutVideos(
  reducedVideoCollection: readonly CatalogVideo[],
  experience: RExperienceState,
): void {
  log.info('Finding workout videos in video collection');
  // It has a single parameter, so map can call it directly for the outros, which gives one clip
  // for each round in the same order.
  const find = (description: VideoDescription) =>
    findInVideoCollection(reducedVideoCollection, description);

  const { ftueVideo, stageVideos, roundOutros } = describeWorkoutClips(experience);
  dispatch(
    aiwActionCreators.populateWorkoutVideos({
      ftueVideo: find(ftueVideo),
      stageVideos: {
        trainerIntro: find(stageVideos.trainerIntro),
        workoutOverviewCard: find(stageVideos.workoutOverviewCard),
        warmup: find(stageVideos.warmup),
        warmupCompleteCard: find(stageVideos.warmupCompleteCard),
        cooldown: find(stageVideos.cooldown),
        cooldownCompleteCard: find(stageVideos.cooldownCompleteCard),
        trainerOutro: find(stageVideos.trainerOutro),
      },
      roundOutros: roundOutros.map(find),
    }),
  );
}
