export { RecordingCamera } from './cameraViews';
