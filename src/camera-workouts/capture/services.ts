/*
 * Joins the services for capturing a workout with those for recording and for the trainer in one
 * type. All imports are types too, so importing this loads none of the services' code.
 */
import type { MockCameraExperience } from '#camera-workouts/base';
import type { RecordServices } from '#camera-workouts/record';
import type { TrainerServices } from '#camera-workouts/trainer';

import type { AmeManagement } from './orchestration/AmeManagement';
import type { AiwCameraManager } from './phone/AiwCameraManager';
import type { FlowDirectorPublishers } from './phone/FlowDirectorPublishers';
import type { NativeEvents } from './phone/NativeEvents';
import type { IngestionClient } from './uploads/IngestionClient';

export interface CaptureServices extends RecordServices, TrainerServices {
  publishers: FlowDirectorPublishers;
  nativeEvents: NativeEvents;
  cameraManager: AiwCameraManager;
  ameManagement: AmeManagement;
  mockCameraController: MockCameraExperience;
  ingestionClient: IngestionClient;
}
