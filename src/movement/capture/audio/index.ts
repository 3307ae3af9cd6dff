export { AssessmentAudioComponent } from './AssessmentAudioComponent';
export { createAudioControl, type AudioControl } from './AudioControl';
export type { Track } from './createAudioPlayer';
export { playBraskChimeSound, playCameraStartSound } from './sounds';
