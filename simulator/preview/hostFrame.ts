import type { PhoneHost } from '#native';
import { applicationTimers, followSimulatedClock, simulatedPhone } from '#simulator/phone';

declare global {
  /**
   * A function of the page around the frame. The frame calls it before it loads the application.
   */
  var hostFrame: ((frame: typeof globalThis) => PhoneHost) | undefined;
}

/** Puts a frame on the simulated phone, until it is reloaded or removed. */
export function hostFrame(frame: typeof globalThis): PhoneHost {
  if (!globalThis.phoneHost) throw new Error('The simulated phone is not installed.');

  followSimulatedClock(frame);
  Object.assign(
    frame,
    applicationTimers({
      setTimeout: frame.setTimeout.bind(frame),
      setInterval: frame.setInterval.bind(frame),
      clearTimeout: frame.clearTimeout.bind(frame),
      clearInterval: frame.clearInterval.bind(frame),
    }),
  );
  frame.addEventListener('pagehide', simulatedPhone.kill);
  return globalThis.phoneHost;
}
