import { nativeModule } from '../nativeModule';

export interface AudioRequest {
  /** Whether other applications' sound continues beside ours. */
  mixWithOthers: boolean;
}

export const exclusiveAudioRequest: AudioRequest = { mixWithOthers: false };
export const mixinAudioRequest: AudioRequest = { mixWithOthers: true };

export interface AudioSessionModule {
  /**
   * Android's shell has nothing to do here. The video library requests the audio focus by itself,
   * and would pause its film if the shell did so, too.
   */
  apply(request: AudioRequest): void;
}

const AudioSession = nativeModule<AudioSessionModule>('AudioSession');

/** Configures the phone's sound. Call it before playing. */
export function setRivuzeAudio(request: AudioRequest): void {
  AudioSession.apply(request);
}
