export { chainExecute, conditionalExecute, noStatusUpdate, singleExecute } from './steps';
export { ThreeFramePipelineConstructor, type ThreeFramePipeline } from './ThreeFramePipeline';
export type {
  FramesByOrientation,
  FrameUploadData,
  RecordedVideo,
  ReservedLocation,
} from './types';
export { buildImageAssetsShape, VbcClient } from './VbcClient';
