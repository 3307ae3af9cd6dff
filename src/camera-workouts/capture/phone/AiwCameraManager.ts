import { ComponentTag, type AiwMetricName } from '#camera-workouts/base';
import { hasNativeModule, ZNCameraManager, type CameraManagerModule } from '#native';

import type { Reports } from '../reports';

/** The phone's camera. Each operation is timed, and rejects if the phone has no camera module. */
export interface AiwCameraManager extends Omit<CameraManagerModule, 'prepareForRecordVideo'> {
  readonly isRealModuleAvailable: boolean;
  dispose(): void;
}

export function createAiwCameraManager({
  logger,
  metrics,
}: Pick<Reports, 'logger' | 'metrics'>): AiwCameraManager {
  const log = logger.withTag(ComponentTag.Camera);
  const isRealModuleAvailable = hasNativeModule('ZNCameraManager');

  const timed = <Arguments extends unknown[], Result>(
    name: AiwMetricName,
    operation: (...given: Arguments) => Promise<Result>,
  ) =>
    metrics.client.successAndTimeDecorateAsync(name, async (...given: Arguments) => {
      if (!isRealModuleAvailable) throw new Error('Camera module not available');
      return operation(...given);
    });

  return {
    isRealModuleAvailable,
    startRecordVideo: timed('CameraStartRecord', (directory: string, fileName: string | null) =>
      ZNCameraManager.startRecordVideo(directory, fileName),
    ),
    stopRecordVideo: timed('CameraStopRecord', () => ZNCameraManager.stopRecordVideo()),
    getOutputUrl: timed('CameraGetOutputUrl', () => ZNCameraManager.getOutputUrl()),
    getSupportedStreamingType: timed('CameraSupportedStreaming', () =>
      ZNCameraManager.getSupportedStreamingType(),
    ),
    getCameraMetadata: timed('CameraGetMetadata', () => ZNCameraManager.getCameraMetadata()),
    isCameraInitialized: timed('CameraIsInitialized', () => ZNCameraManager.isCameraInitialized()),
    isCameraRecording: timed('CameraIsRecording', () => ZNCameraManager.isCameraRecording()),
    getCameraFrameInfo: timed('CameraGetFrameInfo', () => ZNCameraManager.getCameraFrameInfo()),
    saveCameraFrame: timed('CameraSaveFrame', (path: string) =>
      ZNCameraManager.saveCameraFrame(path),
    ),
    startStreamingSimuFrames: timed('CameraStreamingSimuFrames', (address: string, times: number) =>
      ZNCameraManager.startStreamingSimuFrames(address, times),
    ),
    stopModule: timed('CameraStopModule', () => ZNCameraManager.stopModule()),
    dispose: () => log.info('Disposing CameraManager'),
  };
}
