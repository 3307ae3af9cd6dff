import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

export interface AiwCameraUtilsModule {
  /** A view of the camera is about to be shown. What comes of it is told by the events below. */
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
  /** A film of `startStreamingSimuFrames` has ended. */
  cameraSimuVideoFinishedReading: v.InferOutput<typeof SimulatedFilmEnd>;
}

const cameraEvent = <Name extends keyof CameraNativeEvents>(
  name: Name,
  schema: v.GenericSchema<unknown, CameraNativeEvents[Name]>,
) => nativeEvent('CameraNativeEventEmitter', name, schema);

/** Each takes a listener, and returns the function that stops it. */
export const cameraNativeEvents = {
  cameraModuleInitialized: cameraEvent('cameraModuleInitialized', v.unknown()),
  cameraModuleInitializationError: cameraEvent('cameraModuleInitializationError', CameraFailure),
  cameraSimuVideoFinishedReading: cameraEvent('cameraSimuVideoFinishedReading', SimulatedFilmEnd),
};
