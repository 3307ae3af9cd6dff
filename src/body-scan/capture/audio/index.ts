export { type AudioEvent, createTwirlAudioEngine } from './createTwirlAudioEngine';
export { getSystemVolume, stopPlayingSound } from './sounds';
