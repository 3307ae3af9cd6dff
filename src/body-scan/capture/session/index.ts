export { buildImageAssetsShape } from './shapes';
export { ThreeFramePipelineConstructor } from './ThreeFramePipeline';
export type { RecordedVideo } from './types';
export { VbcClient } from './VbcClient';
