import {
  generateRoundOutroVideos,
  type CatalogVideo,
  type RCatalogFullStageVideos,
  type RExperienceState,
  type VideoDescription,
} from '#camera-workouts/slice';
import { isIOS } from '#native';

/** The trainer's name in the collections for clips that fit every trainer. */
export const ANY_INSTRUCTOR = 'Any';

export function fits(video: CatalogVideo, description: VideoDescription): boolean {
  const fields = new Map<string, unknown>(Object.entries(video));
  return Object.entries(description).every(([field, value]) => fields.get(field) === value);
}

/**
 * Describes the clips that a workout plays once, or once per round. If the catalog doesn't describe
 * them, defaults are used.
 */
export function describeWorkoutClips(experience: RExperienceState) {
  const { workoutVideos } = experience.workoutProperties;
  const stageVideos: Record<keyof RCatalogFullStageVideos, VideoDescription> = {
    trainerIntro: { videoType: 'workout_intro', ...workoutVideos.trainerIntro },
    workoutOverviewCard: {
      videoType: 'workout_overview_card',
      ...workoutVideos.workoutOverviewCard,
    },
    warmup: { videoType: 'warmup', ...workoutVideos.warmup },
    warmupCompleteCard: { videoType: 'warmup_complete_card', ...workoutVideos.warmupCompleteCard },
    cooldown: { videoType: 'cooldown', ...workoutVideos.cooldown },
    cooldownCompleteCard: { videoType: 'cooldown_complete_card' },
    trainerOutro: { videoType: 'workout_outro', ...workoutVideos.trainerOutro },
  };
  const ftueVideo: VideoDescription = {
    videoType: 'ftue',
    identifier: isIOS() ? 'IOS' : 'Android',
  };
  return { ftueVideo, stageVideos, roundOutros: generateRoundOutroVideos(experience) };
}
