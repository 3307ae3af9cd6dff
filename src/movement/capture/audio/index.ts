export { AssessmentAudioComponent } from './AssessmentAudioComponent';
export {
  createAudioControl,
  playBraskChimeSound,
  type AudioControl,
  type Track,
} from './AudioControl';
