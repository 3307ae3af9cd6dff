import type { BehaviorSubject } from 'rxjs';

import type { CatalogVideo } from '#camera-workouts/slice';

/** What the players have to do. A player without a clip shows nothing. */
export interface PlayerOrders {
  /** In a check-in it's the one film, which has no record of its own. */
  currentVideo?: Pick<CatalogVideo, 'videoMediaId'> & Partial<CatalogVideo>;
  /** The player behind it loads that one meanwhile. */
  nextVideo?: CatalogVideo;
  isPaused: boolean;
  /** Where the clip goes on after an interrupt, or the film after a skip. Each change is a jump. */
  seekToMs?: number;
  /** Of the current clip. One more each time that it has to be loaded anew. */
  attempt: number;
}

/**
 * Plays a workout through to its end, without a screen of its own: players follow its orders, and
 * report each clip by its media id.
 */
export interface WorkoutPlayback {
  readonly orders: BehaviorSubject<PlayerOrders>;
  onStarted(videoMediaId: string): void;
  /** About four times a second. */
  onProgress(videoMediaId: string, positionMs: number, lengthMs: number): void;
  onEnded(videoMediaId: string): void;
  onFailed(videoMediaId: string): void;
  /** The next clip could start at once. */
  onNextLoaded(videoMediaId: string): void;
  /** An animated card has ended, which a stage shows in the place of its clip. */
  onCardEnded(): void;
  skipVideo(): void;
  /** By NEXT. */
  skipExercise(): void;
  dispose(): void;
}
