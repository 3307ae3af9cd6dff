import { nativeModule } from '../nativeModule';

export interface AudioRequest {
  /** Whether the sound of other applications goes on beside ours. */
  mixWithOthers: boolean;
}

export const exclusiveAudioRequest: AudioRequest = { mixWithOthers: false };
export const mixinAudioRequest: AudioRequest = { mixWithOthers: true };

export interface AudioSessionModule {
  apply(request: AudioRequest): void;
}

const AudioSession = nativeModule<AudioSessionModule>('AudioSession');

/** To be called before playback. */
export function setRivuzeAudio(request: AudioRequest): void {
  AudioSession.apply(request);
}
