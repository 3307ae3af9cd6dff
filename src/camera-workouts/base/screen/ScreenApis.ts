import type { DateTime } from 'luxon';

import type { MockCamVideoTypes } from '#camera-workouts/vocabulary';

import type { AnalyticsEventLogger } from '../reports/AnalyticsEventLogger';
import type { MetricClients } from '../reports/MetricClients';
import type { Timeouts } from '../session/Timeouts';
import type { FatalErrorHandler, FinishedSubFlowStatus, SubFlow } from '../session/workout';
import type { WorkoutPlayback } from './WorkoutPlayback';

export type AudioPlayerName = 'Music1' | 'Music2' | 'SFX' | 'Cues';

export interface AudioTrack {
  uri: string;
  name: string;
  mediaId: string;
  shouldLoop?: boolean;
}

/** The sounds that a screen plays. */
export interface ScreenAudio {
  /** From the beginning. `onStop` is told whether the track has run to its end. */
  play(
    player: AudioPlayerName,
    track: AudioTrack,
    onStop?: (isFinished: boolean) => void,
    onNearEnd?: () => void,
  ): void;
  isPlaying(player: AudioPlayerName): boolean;
  stop(player: AudioPlayerName): void;
}

/** Times are in seconds. */
export interface Caption {
  startsAt: number;
  endsAt: number;
  text: string;
}

export interface CaptionsParser {
  fetchAndParseCaptions(url: string, mediaId: string): Promise<readonly Caption[]>;
  /** Empty where nothing is said. */
  findSubtitlesForTimestamp(position: number, captions: readonly Caption[]): string;
}

/** For developers: films in the place of the person. It reads from the store what it has to show. */
export interface MockCameraExperience {
  startMockCamVideosDownload(kind: MockCamVideoTypes): void;
  onInterruptTypeChanged(): void;
  onExperienceExerciseStageChanges(): void;
}

/** What a workout's screens ask of the engine. */
export interface ScreenApis {
  /** The status is "COMPLETED" unless given. */
  onFinishedSubFlow: (subFlow: SubFlow, status?: FinishedSubFlowStatus) => void;
  onFatalError: FatalErrorHandler['onError'];
  playback: WorkoutPlayback;
  captionsParser: CaptionsParser;
  telvoSessionController: {
    /** None until the first repetition, or the first picture of a check-in. */
    getWorkoutStartTime(): DateTime | undefined;
    /** Only the first call counts. */
    setWorkoutStartTime(): void;
  };
  audioControl: ScreenAudio;
  timeouts: Timeouts;
  mockCameraController: MockCameraExperience;
  /** How the phone leans, in degrees, as it was told last. */
  publishers: { readonly pitchAngle: number };
  metrics: MetricClients;
  analytics: AnalyticsEventLogger;
}
