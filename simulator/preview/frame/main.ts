// The frame's entry. It imports nothing of the simulator, which lives in the page around it.

import { getGalleryRoom } from '../galleryAddress';
import { bringIntoFrame } from './bringIntoFrame';

const host = parent.window.hostFrame?.(globalThis);

if (host) {
  globalThis.phoneHost = { connect: () => bringIntoFrame(host.connect()) };
  globalThis.simulatedToolkit = parent.window.simulatedToolkit;
  // Not before now: the application takes its connection while it loads.
  if (getGalleryRoom() === undefined) {
    void import('./runApplication').then(({ runApplication }) => runApplication());
  } else {
    void import('../gallery/runGallery').then(({ runGallery }) => runGallery());
  }
} else {
  // Opened on its own, the frame has no phone.
  location.replace('./');
}
