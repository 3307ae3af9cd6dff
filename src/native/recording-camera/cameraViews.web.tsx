import { DrawnCameraView } from './DrawnCameraView';

export const RecordingCamera = DrawnCameraView;
export const NativeCameraComponent = DrawnCameraView;
