import { nativeModule } from '../nativeModule';

export interface AudioRequest {
  /** Whether other applications' sound continues beside ours. */
  mixWithOthers: boolean;
}

export const exclusiveAudioRequest: AudioRequest = { mixWithOthers: false };
export const mixinAudioRequest: AudioRequest = { mixWithOthers: true };

export interface AudioSessionModule {
  /**
   * On Android this must not request the audio focus: the video library does that itself, and pauses
   * its film when anybody else does, the shell included.
   */
  apply(request: AudioRequest): void;
}

const AudioSession = nativeModule<AudioSessionModule>('AudioSession');

/** Configures the phone's sound. Call it before playing. */
export function setRivuzeAudio(request: AudioRequest): void {
  AudioSession.apply(request);
}
