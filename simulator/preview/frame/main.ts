// The frame's entry. It imports nothing of the simulator, which lives in the page around it.

import { getGalleryRoom } from '../galleryAddress';
import { bringIntoFrame } from './bringIntoFrame';

const host = parent.window.hostFrame?.(globalThis);

if (host) {
  globalThis.phoneHost = { connect: () => bringIntoFrame(host.connect()) };
  globalThis.simulatedToolkit = parent.window.simulatedToolkit;
  // The application loads only now, because it connects to the phone while it loads.
  if (getGalleryRoom() === undefined) {
    void import('./runApplication').then(({ runApplication }) => runApplication());
  } else {
    void import('../gallery/runGallery').then(({ runGallery }) => runGallery());
  }
} else {
  // A frame that is opened on its own has no phone.
  location.replace('./');
}
