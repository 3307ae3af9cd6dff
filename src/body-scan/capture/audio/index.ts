export { createTwirlAudioEngine } from './createTwirlAudioEngine';
export { stopPlayingSound } from './sounds';
