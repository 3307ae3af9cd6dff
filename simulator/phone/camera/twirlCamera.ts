/*
 * Keeps one capture for each open twirl view and passes settings and commands to it by view id.
 * Reports travel back as events that carry the same id, so several views can run side by side.
 */
import type { TwirlCameraEvents, TwirlCameraModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { createTwirlCapture, type TwirlCapture } from './createTwirlCapture';

const captures = simulatedState<ReadonlyMap<string, TwirlCapture>>(
  'phone.twirlViews',
  () => new Map(),
  { fleeting: true },
);

function close(viewId: string) {
  // An id without a capture is ignored, here as in adjust and command.
  captures.get().get(viewId)?.close();
  captures.update((all) => new Map([...all].filter(([id]) => id !== viewId)));
}

const { emit } = simulateModule<TwirlCameraModule, TwirlCameraEvents>(
  'TwirlCamera',
  {
    open(viewId, settings) {
      const capture = createTwirlCapture(settings, (report) => emit('report', { viewId, report }));
      captures.update((all) => new Map([...all, [viewId, capture]]));
    },
    adjust: (viewId, settings) => captures.get().get(viewId)?.adjust(settings),
    command: (viewId, command) => captures.get().get(viewId)?.command(command),
    close,
  },
  { takesNoSteps: true },
);

onKill(() => {
  // Closing replaces the map instead of changing it, so this loop still visits every view.
  for (const viewId of captures.get().keys()) close(viewId);
});

export { cameraControls as camera } from './camera';
