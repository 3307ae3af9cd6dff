// The frame's entry. It imports nothing of the simulator, which lives in the page around it.

import { bringIntoFrame } from './bringIntoFrame';

const host = parent.window.hostFrame?.(globalThis);

if (host) {
  globalThis.phoneHost = { connect: () => bringIntoFrame(host.connect()) };
  // Not before now: the application takes its connection while it loads.
  void import('./runApplication').then(({ runApplication }) => runApplication());
} else {
  // Opened on its own, the frame has no phone.
  location.replace('./');
}
