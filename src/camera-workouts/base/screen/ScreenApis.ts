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

/** Whether the track has run to its end. One that can't be loaded is finished, too. */
export type TrackStopListener = (isFinished: boolean, hasFailed?: boolean) => void;

/** A mounted player. It draws nothing. */
export interface AudioPlayerHandle {
  readonly isPaused: boolean;
  readonly isFadingToStop: boolean;
  playFromTheStart(track: AudioTrack): void;
  pause(): void;
  unpause(): void;
  stopPlaying(): void;
  fadeToStop(): void;
  /** To a share of its volume. */
  fadeVolume(target: number, milliseconds: number, onDone?: () => void): void;
  onTrackStop?: TrackStopListener;
  onTrackNearEnd?: () => void;
}

/** What is heard beside the film. */
export interface ScreenAudio {
  /** Until a screen has mounted its players, nothing sounds. */
  setAudioPlayerRefs(players: Readonly<Partial<Record<AudioPlayerName, AudioPlayerHandle>>>): void;
  unsetAudioPlayers(): void;
  /** From the beginning. */
  play(
    player: AudioPlayerName,
    track: AudioTrack,
    onStop?: TrackStopListener,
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
