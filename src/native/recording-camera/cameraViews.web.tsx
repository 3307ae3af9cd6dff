import { DrawnCameraView } from './DrawnCameraView';

export const RecordingCamera = DrawnCameraView;
