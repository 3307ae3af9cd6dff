import type { CameraManagerModule } from '#native';

/** The phone's camera. Each operation is timed, and rejects where the phone has no such module. */
export interface AiwCameraManager extends Omit<CameraManagerModule, 'prepareForRecordVideo'> {
  readonly isRealModuleAvailable: boolean;
  dispose(): void;
}
