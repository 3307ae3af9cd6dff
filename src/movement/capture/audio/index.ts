export { AssessmentAudioComponent } from './AssessmentAudioComponent';
export { createAudioControl, type AudioControl } from './AudioControl';
export { playBraskChimeSound, playCameraStartSound } from './sounds';
