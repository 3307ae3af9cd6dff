export { type AudioEvent, createTwirlAudioEngine } from './createTwirlAudioEngine';
export { stopPlayingSound } from './sounds';
