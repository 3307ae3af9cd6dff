import { connectToDevice } from './device/connectToDevice';
import type { Phone } from './Phone';

/** Taken once: a run that was killed can't reach the phone of the run after it. */
export const connectedPhone: Phone = globalThis.phoneHost?.connect() ?? connectToDevice();
