import { getWorkoutMoment } from '#camera-workouts/rules';
import type { CatalogVideo, RAiwState } from '#camera-workouts/slice';

import { chooseVideos } from '../sequencer/chooseVideos';

/** The video that shows. A check-in's video only has an id. */
export type ShownVideo = CatalogVideo | Pick<CatalogVideo, 'videoMediaId'>;

export interface ChosenShowing {
  current?: {
    /** A unique key, as the same clip can show again. */
    key: string;
    video: ShownVideo;
  };
  nextVideo?: CatalogVideo;
}

function nameShowing(state: RAiwState, { videoMediaId }: CatalogVideo): string {
  const [queued] = state.experienceState.interactiveState.videosInPlaylist;
  if (queued?.catalogVideo.videoMediaId === videoMediaId) return `${queued.cuedAt} ${videoMediaId}`;
  const { stage, round } = getWorkoutMoment(state);
  return `${stage} ${round} ${videoMediaId}`;
}

/** Chooses what to show. Throws if there's nothing. */
export function chooseShowing(state: RAiwState): ChosenShowing {
  const { checkInState, workoutMode } = state.experienceState;
  if (workoutMode === 'CheckIn') {
    const { workoutVideoMediaId: videoMediaId } = checkInState;
    return { current: { key: videoMediaId, video: { videoMediaId } } };
  }
  const { currentVideo: video, nextVideo } = chooseVideos(state);
  return { current: video && { key: nameShowing(state, video), video }, nextVideo };
}
