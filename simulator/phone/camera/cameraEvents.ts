/*
 * Passes camera events on only once the application has called `notifyInitializeCamera`. Earlier
 * events are dropped, not queued.
 */
import type { AiwCameraUtilsModule, CameraNativeEvents } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';

/** Whether the application has asked for the camera's events. */
const isAwaited = simulatedState('phone.cameraEvents', () => false, { fleeting: true });

simulateModule<AiwCameraUtilsModule>('AiwCameraUtils', {
  notifyInitializeCamera: () => isAwaited.set(true),
});

const { emit } = simulateModule<object, CameraNativeEvents>('CameraNativeEventEmitter', {});

export const tellCameraEvent: typeof emit = (name, payload) => {
  if (isAwaited.get()) emit(name, payload);
};

export const forgetCameraEvents = () => isAwaited.set(false);

// A kill clears the request, so the next start gets no events until it asks again.
onKill(forgetCameraEvents);
