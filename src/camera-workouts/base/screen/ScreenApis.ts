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

/** Called when a track stops. `isFinished` is true if it has reached its end or can't be loaded. */
export type TrackStopListener = (isFinished: boolean, hasFailed?: boolean) => void;

/** A mounted audio player. It draws nothing. */
export interface AudioPlayerHandle {
  readonly isPaused: boolean;
  readonly isFadingToStop: boolean;
  playFromTheStart(track: AudioTrack): void;
  pause(): void;
  unpause(): void;
  stopPlaying(): void;
  fadeToStop(): void;
  /** Fades to a share of the player's volume. */
  fadeVolume(target: number, milliseconds: number, onDone?: () => void): void;
  onTrackStop?: TrackStopListener;
  onTrackNearEnd?: () => void;
}

/** The sounds beside the video. */
export interface ScreenAudio {
  /** Sets the players. Until a screen has mounted them, there's no sound. */
  setAudioPlayerRefs(players: Readonly<Partial<Record<AudioPlayerName, AudioPlayerHandle>>>): void;
  unsetAudioPlayers(): void;
  /** Plays a track from the beginning. */
  play(
    player: AudioPlayerName,
    track: AudioTrack,
    onStop?: TrackStopListener,
    onNearEnd?: () => void,
  ): void;
  isPlaying(player: AudioPlayerName): boolean;
  stop(player: AudioPlayerName): void;
}

/** A caption. Its times are in seconds. */
export interface Caption {
  startsAt: number;
  endsAt: number;
  text: string;
}

export interface CaptionsParser {
  fetchAndParseCaptions(url: string, mediaId: string): Promise<readonly Caption[]>;
  /** Finds the caption at a position. Empty if nothing is said there. */
  findSubtitlesForTimestamp(position: number, captions: readonly Caption[]): string;
}

/**
 * Plays videos in place of the camera's picture, for developers. It reads from the store which one
 * to show.
 */
export interface MockCameraExperience {
  startMockCamVideosDownload(kind: MockCamVideoTypes): void;
  onInterruptTypeChanged(): void;
  onExperienceExerciseStageChanges(): void;
}

/** The functions of the engine that a workout's screens use. */
export interface ScreenApis {
  /** Reports that a stage or an interrupt is over. The status is "COMPLETED" by default. */
  onFinishedSubFlow: (subFlow: SubFlow, status?: FinishedSubFlowStatus) => void;
  onFatalError: FatalErrorHandler['onError'];
  playback: WorkoutPlayback;
  captionsParser: CaptionsParser;
  telvoSessionController: {
    /**
     * When the workout began. Undefined until the first repetition, or until a check-in's video
     * begins.
     */
    getWorkoutStartTime(): DateTime | undefined;
    /** Sets the start to now. Later calls change nothing. */
    setWorkoutStartTime(): void;
  };
  audioControl: ScreenAudio;
  timeouts: Timeouts;
  mockCameraController: MockCameraExperience;
  /** The latest angle of the phone, in degrees. */
  publishers: { readonly pitchAngle: number };
  metrics: MetricClients;
  analytics: AnalyticsEventLogger;
}
