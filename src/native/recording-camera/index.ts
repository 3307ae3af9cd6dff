export { NativeCameraComponent, RecordingCamera } from './cameraViews';
