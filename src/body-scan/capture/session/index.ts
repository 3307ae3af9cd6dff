export { buildImageAssetsShape } from './shapes';
export { chainExecute, conditionalExecute, noStatusUpdate, singleExecute } from './steps';
export { type ThreeFramePipeline, ThreeFramePipelineConstructor } from './ThreeFramePipeline';
export type {
  FramesByOrientation,
  FrameUploadData,
  RecordedVideo,
  ReservedLocation,
} from './types';
export { VbcClient } from './VbcClient';
