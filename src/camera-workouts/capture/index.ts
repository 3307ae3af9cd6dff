// The phone during a workout: how it stands, what its camera sees and films, and what is uploaded.

export type { CaptureServices } from './services';

export { getLevelRectangleParams, isPitchWithinThreshold } from './phone/levelerGeometry';
export type { AiwCameraManager } from './phone/AiwCameraManager';
export type { FlowDirectorPublishers } from './phone/FlowDirectorPublishers';
export type { NativeEvents } from './phone/NativeEvents';
export type { AmeManagement } from './orchestration/AmeManagement';
export type { IngestionClient } from './uploads/IngestionClient';
