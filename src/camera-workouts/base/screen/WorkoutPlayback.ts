import type { BehaviorSubject } from 'rxjs';

import type { CatalogVideo } from '#camera-workouts/slice';

/** What the players should do. A player without a clip shows nothing. */
export interface PlayerOrders {
  /** The clip to play. In a check-in it's the only video, which just has an id. */
  currentVideo?: Pick<CatalogVideo, 'videoMediaId'> & Partial<CatalogVideo>;
  /** The next clip, which the player in the background loads. */
  nextVideo?: CatalogVideo;
  isPaused: boolean;
  /**
   * Where to continue the clip after an interrupt, or the video after a skip. The player jumps
   * there on each change.
   */
  seekToMs?: number;
  /** How often the current clip had to be loaded. */
  attempt: number;
}

/**
 * Plays a workout from start to end. It has no screen: the players follow its orders, and report on
 * each clip by its media id.
 */
export interface WorkoutPlayback {
  readonly orders: BehaviorSubject<PlayerOrders>;
  onStarted(videoMediaId: string): void;
  /** Called about four times a second, and in a check-in more often. */
  onProgress(videoMediaId: string, positionMs: number, lengthMs: number): void;
  onEnded(videoMediaId: string): void;
  onFailed(videoMediaId: string): void;
  /** Called when the next clip is ready to start. */
  onNextLoaded(videoMediaId: string): void;
  /** Called when an animated card has ended, which replaces a stage's clip. */
  onCardEnded(): void;
  skipVideo(): void;
  /** Called when the person presses NEXT. */
  skipExercise(): void;
  dispose(): void;
}
