import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface AiwCameraUtilsModule {
  /** Prepares for a view of the camera. The events below report the result. */
  notifyInitializeCamera(): void;
}

export const AiwCameraUtils = nativeModule<AiwCameraUtilsModule>('AiwCameraUtils');

const SimulatedFilmEnd = v.object({
  videoPath: v.string(),
  /** How many times the film has been shown. */
  iteration: v.number(),
});
const CameraFailure = v.object({ message: v.fallback(v.string(), '') });

export interface CameraNativeEvents {
  cameraModuleInitialized: unknown;
  cameraModuleInitializationError: v.InferOutput<typeof CameraFailure>;
  /** Sent when a film of `startStreamingSimuFrames` has ended. */
  cameraSimuVideoFinishedReading: v.InferOutput<typeof SimulatedFilmEnd>;
}

const cameraEvent = <Name extends keyof CameraNativeEvents>(
  name: Name,
  schema: v.GenericSchema<unknown, CameraNativeEvents[Name]>,
) => nativeEvent('CameraNativeEventEmitter', name, schema);

/** Functions that add a listener, and return a function that removes it. */
export const cameraNativeEvents = {
  cameraModuleInitialized: cameraEvent('cameraModuleInitialized', v.unknown()),
  cameraModuleInitializationError: cameraEvent('cameraModuleInitializationError', CameraFailure),
  cameraSimuVideoFinishedReading: cameraEvent('cameraSimuVideoFinishedReading', SimulatedFilmEnd),
};
