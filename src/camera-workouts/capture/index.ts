// The phone during a workout: its position, what its camera sees and records, and what is uploaded.

export type { CaptureServices } from './services';

export { isPitchWithinThreshold, LEVEL_BAND } from './phone/levelerGeometry';
export { createAiwCameraManager, type AiwCameraManager } from './phone/AiwCameraManager';
export { createFlowDirectorPublishers } from './phone/FlowDirectorPublishers';
export { createMockCamExperience } from './phone/MockCamExperience';
export { createNativeEvents } from './phone/NativeEvents';
export { createAmeManagement } from './orchestration/AmeManagement';
export { createIngestionClient } from './uploads/IngestionClient';
