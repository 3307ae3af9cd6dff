import {
  generateRoundOutroVideos,
  type CatalogVideo,
  type RCatalogFullStageVideos,
  type RExperienceState,
  type VideoDescription,
} from '#camera-workouts/slice';
import { isIOS } from '#native';

/** In the collections, what fits every trainer. */
export const ANY_INSTRUCTOR = 'Any';

export function fits(video: CatalogVideo, description: VideoDescription): boolean {
  const fields = new Map<string, unknown>(Object.entries(video));
  return Object.entries(description).every(([field, value]) => fields.get(field) === value);
}

/** What a workout needs once, or once for each round, whether or not the catalog describes it. */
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
